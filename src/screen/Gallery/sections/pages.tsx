import { useState } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { Card } from '#/common/list/Card';
import { IconGrid, type GridIcon } from '#/common/list/IconGrid';
import { toast } from '#/common/overlay/toast';
import { CommonEmptyView } from '#/common/page/CommonEmptyView';
import { HeaderBar } from '#/common/page/HeaderBar';
import { HeaderBackButton, HeaderRightButton } from '#/common/page/HeaderButtons';
import { Pager } from '#/common/page/Pager';
import { PullToRefresh } from '#/common/page/PullToRefresh';
import { TabBar } from '#/common/page/TabBar';
import { sleep } from '#/core/format/check';
import { useText } from '#/locales/text';
import { makeStyles } from '#/theme/theme';
import { Sample } from '../Sample';

const floors = ['Cellar', 'Ground floor', 'First floor', 'Second floor', 'Attic', 'Garden'];

const lamps: GridIcon[] = [
  { icon: 'list_block_floor_light', label: 'Standing' },
  { icon: 'list_block_ceil_light', label: 'Ceiling' },
  { icon: 'list_block_belt_light', label: 'Strip' },
];

export default function Pages() {
  const styles = useStyles();
  const t = useText();
  const [floor, setFloor] = useState(0);
  const [lamp, setLamp] = useState<string>('list_block_floor_light');
  const box = (words: string | undefined) => (
    <Card style={styles.box}>
      <Text style={styles.words}>{words}</Text>
    </Card>
  );
  return (
    <>
      <Sample name="HeaderBar, as BasePage and the stack draw it">
        <HeaderBar title={t('setting')} left={<HeaderBackButton onPress={() => toast('Back')} />}>
          <HeaderRightButton text={t('add')} iconName="common_add" onPress={() => toast('Add')} />
          <HeaderRightButton onPress={() => toast('Save')} />
        </HeaderBar>
      </Sample>
      <Sample name="TabBar, Pager, Card">
        <TabBar names={floors} index={floor} onIndex={setFloor} />
        <View style={styles.frame}>
          <Pager count={floors.length} index={floor} onIndex={setFloor} page={(index) => box(floors[index])} />
        </View>
      </Sample>
      <Sample name="PullToRefresh">
        <View style={styles.frame}>
          <PullToRefresh onRefresh={() => sleep(1000)}>
            <ScrollView>{box('Pull down')}</ScrollView>
          </PullToRefresh>
        </View>
      </Sample>
      <Sample name="IconGrid">
        <View style={styles.frame}>
          <IconGrid name="Lamps" icons={lamps} chosen={lamp} onPress={({ icon }) => setLamp(icon)} />
        </View>
      </Sample>
      <Sample name="CommonEmptyView">
        <CommonEmptyView type="device" title={t('no_device')} onPress={() => toast('Add')} />
      </Sample>
    </>
  );
}

const useStyles = makeStyles((theme, size) => ({
  frame: { height: size(220) },
  box: { height: size(170), justifyContent: 'center' },
  words: { fontSize: size(28), color: theme.textDefault },
}));
