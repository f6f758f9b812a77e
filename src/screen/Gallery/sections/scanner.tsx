import { useState } from 'react';
import { Text, View } from 'react-native';
import { QrScannerView } from '#/common/input/QrScannerView';
import { makeStyles } from '#/theme/theme';
import { Sample } from '../Sample';

export default function Scanner() {
  const styles = useStyles();
  const [code, setCode] = useState('nothing yet');
  return (
    <Sample name="QrScannerView">
      <View style={styles.camera}>
        <QrScannerView handleScanData={setCode} extra={<Text style={styles.code}>Read: {code}</Text>} />
      </View>
    </Sample>
  );
}

const useStyles = makeStyles((theme, size) => ({
  camera: { height: 620 },
  code: { margin: size(30), fontSize: size(28), color: theme.white },
}));
