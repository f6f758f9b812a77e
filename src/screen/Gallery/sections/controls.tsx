import { useRef, useState } from 'react';
import { View } from 'react-native';
import { Button } from '#/common/button/Button';
import { SegmentedSwitch } from '#/common/button/SegmentedSwitch';
import { ToggleSwitch } from '#/common/button/ToggleSwitch';
import { FittingText } from '#/common/display/FittingText';
import { MarqueeText } from '#/common/display/MarqueeText';
import { NarrowText } from '#/common/display/NarrowText';
import { ProgressRing } from '#/common/display/ProgressRing';
import { QrCode } from '#/common/display/QrCode';
import { ClearableInput } from '#/common/input/ClearableInput';
import { Month } from '#/common/input/Month';
import { SearchFilterBar } from '#/common/input/SearchFilterBar';
import { Card } from '#/common/list/Card';
import { CommonCell } from '#/common/list/cells/CommonCell';
import { InputCell } from '#/common/list/cells/InputCell';
import { DragSortGrid } from '#/common/list/DragSortGrid';
import { menu } from '#/common/overlay/menu';
import { toast } from '#/common/overlay/toast';
import { CommonListLoading } from '#/common/page/CommonListLoading';
import { IconSlider } from '#/common/slider/IconSlider';
import { makeStyles } from '#/theme/theme';
import { Sample } from '../Sample';

const spans = ['Day', 'Month', 'Year'].map((label) => ({ label, value: label }));

export default function Controls() {
  const styles = useStyles();
  const [filtering, setFiltering] = useState(false);
  const [span, setSpan] = useState('Day');
  const [on, setOn] = useState(false);
  const [words, setWords] = useState('');
  const [rooms, setRooms] = useState(['Hall', 'Kitchen', 'Study']);
  const [day, setDay] = useState(14);
  const [level, setLevel] = useState(4);
  const anchor = useRef<View>(null);
  const offer = async () => setSpan((await menu(anchor.current!, spans)) ?? span);
  return (
    <>
      <Sample name="SearchFilterBar">
        <SearchFilterBar
          placeholderText="Device name"
          searchEnd={(text) => toast(`Search for "${text}"`)}
          show={filtering}
          select={() => setFiltering(!filtering)}
        />
      </Sample>
      <Sample name="SegmentedSwitch">
        <SegmentedSwitch options={spans} value={span} onChange={setSpan} outlined />
        <SegmentedSwitch options={spans} value={span} onChange={setSpan} accent radius={32} cellWidth={140} />
      </Sample>
      <Sample name="ToggleSwitch">
        <View style={[styles.inset, styles.line]}>
          <ToggleSwitch name="Large" value={on} onValueChange={setOn} />
          <ToggleSwitch name="Small" small value={on} onValueChange={setOn} />
          <ToggleSwitch name="Disabled" disabled value={on} onValueChange={setOn} />
        </View>
      </Sample>
      <Sample name="CommonCell, InputCell">
        <View>
          <CommonCell title="Voice" value="Calm" onPress={() => toast('Voice')} />
          <InputCell title="Announcement" value={words} onChange={setWords} />
        </View>
      </Sample>
      <Sample name="DragSortGrid">
        <DragSortGrid
          dataSource={rooms}
          gap={0}
          keyExtractor={String}
          nameOf={String}
          renderItem={(room) => <CommonCell title={room} />}
          onDataChange={setRooms}
          onRefresh={async () => toast('Loaded anew')}
        />
      </Sample>
      <Sample name="ClearableInput, IconSlider, menu">
        <ClearableInput placeholder="Announcement" value={words} onChangeText={setWords} boxStyle={styles.inset} />
        <IconSlider
          name="Warmth"
          value={level}
          range={{ min: 2, max: 8, step: 1 }}
          leftIcon="aircon_mode_cold"
          rightIcon="aircon_mode_hot"
          onSend={setLevel}
        />
        <View ref={anchor} collapsable={false}>
          <Button kind="quiet" label={`Menu: ${span}`} onPress={offer} />
        </View>
      </Sample>
      <Sample name="CommonListLoading">
        <CommonListLoading style={styles.loading} />
      </Sample>
      <Sample name="QrCode">
        <QrCode text="https://example.com" label="A code to scan" width={200} />
      </Sample>
      <Sample name="ProgressRing">
        <View style={styles.inset}>
          <ProgressRing name="Filter" percent={level} />
        </View>
      </Sample>
      <Sample name="MarqueeText">
        <View style={styles.inset}>
          <MarqueeText style={styles.text}>A title that is far too long for the one line that it has been given</MarqueeText>
        </View>
      </Sample>
      <Sample name="FittingText, NarrowText">
        <View style={[styles.inset, styles.narrow]}>
          <FittingText style={styles.text}>One long line</FittingText>
          <NarrowText width={150} style={styles.text}>
            Some uninterrupted words
          </NarrowText>
        </View>
      </Sample>
      <Sample name="Month">
        <Card style={styles.month}>
          <Month year={2026} month={2} chosen={day} marked={new Set([3, 9, 21])} onChoose={setDay} />
        </Card>
      </Sample>
    </>
  );
}

const useStyles = makeStyles((theme, size) => ({
  inset: { marginHorizontal: size(58) },
  narrow: { width: size(150) },
  line: { flexDirection: 'row', alignItems: 'center', gap: size(40) },
  loading: { minHeight: size(100) },
  text: { fontSize: size(28), color: theme.textDefault },
  month: { paddingVertical: size(30), paddingRight: size(30) },
}));
