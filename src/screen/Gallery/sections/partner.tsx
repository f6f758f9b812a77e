// The views of the SDK for partners' panels that the sample panel doesn't use.
import { useLayoutEffect, useState } from 'react';
import { Text, View } from 'react-native';
import { Button } from '#/common/button/Button';
import { toast } from '#/common/overlay/toast';
import { useDeviceList } from '#/core/home/useDevice';
import { getConfig } from '#/core/request/client';
import { pictureOf, type PictureName } from '#/img/picture';
import { CompressImage, CompressImageBackground, ErrorBoundary, Http, ImageButton, NoData } from '#/partner/sdk';
import { ResourceListView, useDeviceFunValMapStore, useSubDeviceFunValMap } from '#/partner/sdk';
import { makeStyles } from '#/theme/theme';
import { Sample } from '../Sample';

function urlOf(name: PictureName) {
  const source = pictureOf(name, 'dark');
  return typeof source === 'object' ? source.uri : '';
}

const music = urlOf('empty/no_music_dark');
const nothing = urlOf('empty/no_data_dark');

export default function Partner() {
  const styles = useStyles();
  return (
    <>
      <Sample name="ResourceListView">
        <View style={styles.list}>
          <ResourceListView
            deviceId=""
            pageSize={6}
            getResourceIdFunVal={(page) => page}
            downGetResource={upload}
            getListByResourceId={download}
            renderItem={(row) => <Text style={styles.row}>{row}</Text>}
          />
        </View>
      </Sample>
      <Sample name="CompressImage, one that fails, CompressImageBackground, ImageButton">
        <View style={styles.pictures}>
          <CompressImage imgUrl={music} quality={60} style={styles.picture} />
          <CompressImage imgUrl="data:," defaultImg={nothing} quality={60} style={styles.picture} />
          <CompressImageBackground imgUrl={music} quality={60} style={styles.picture} />
          <ImageButton url={music} width={70} height={70} label="ImageButton" onPress={() => toast('pressed')} />
        </View>
      </Sample>
      <Sample name="useSubDeviceFunValMap">
        <SubDevice />
      </Sample>
      <Sample name="NoData">
        <View style={styles.empty}>
          <NoData emptyType="common" paddingTop={10} textSize={12} />
        </View>
      </Sample>
      <Sample name="ErrorBoundary">
        <View style={styles.panel}>
          <ErrorBoundary>
            <Fragile />
          </ErrorBoundary>
        </View>
      </Sample>
    </>
  );
}

/** Like a fast device, it reports the upload before the service has named it. */
async function upload(_deviceId: string, page: number) {
  const syncResource = `${page} ${Date.now()}`;
  useDeviceFunValMapStore.setState({ syncResource });
  return { obj: syncResource };
}

async function download(resourceId: string) {
  const page = Number.parseInt(resourceId);
  return Array.from({ length: page === 1 ? 6 : 2 }, (_, index) => `Page ${page}, row ${index + 1}`);
}

function SubDevice() {
  const styles = useStyles();
  const device = useDeviceList().find(({ pageType }) => pageType?.endsWith('light'));
  useLayoutEffect(() => {
    Http.setHeader(getConfig().headers);
    Http.init();
  }, []);
  const value = useSubDeviceFunValMap(device?.uuid, 'switch');
  return <Text style={styles.row}>switch: {JSON.stringify(value)}</Text>;
}

function Fragile() {
  const [isBroken, setBroken] = useState(false);
  if (isBroken) throw new Error('A panel failed to render.');
  return <Button small kind="quiet" label="Break the panel" onPress={() => setBroken(true)} />;
}

const useStyles = makeStyles((theme, size) => ({
  list: { height: size(300) },
  row: { paddingHorizontal: size(58), lineHeight: size(80), fontSize: size(28), color: theme.textDefault },
  pictures: { flexDirection: 'row', justifyContent: 'space-evenly' },
  picture: { width: size(140), height: size(140) },
  empty: { height: size(300), overflow: 'hidden' },
  panel: { height: size(640) },
}));
