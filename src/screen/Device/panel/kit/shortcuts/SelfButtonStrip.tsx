import { useState } from 'react';
import { View } from 'react-native';
import { choose } from '#/common/overlay/choose';
import { Pager } from '#/common/page/Pager';
import { NotLoaded } from '#/common/page/NotLoaded';
import { usePagerLock } from '#/common/slider/pagerLock';
import { applyWrites } from '#/core/home/control';
import { triggerScene } from '#/core/home/triggerScene';
import { getDeviceFunValMap } from '#/core/home/values';
import { FUNCTION_BUTTON, SCENE_BUTTON, shortcutId, shortcutWrites, type ShortcutRules } from '#/device/remoteShortcuts';
import { useText } from '#/locales/text';
import { goTo } from '#/navigation/goTo';
import type { SelfButton } from '#/service/panel.types';
import { makeStyles } from '#/theme/theme';
import { usePageDevice } from '../../../page/context';
import { colors } from '../keys/colors';
import { ShortcutCard } from './ShortcutCard';
import { useShortcuts } from './Shortcuts';

const PAGE = 8;

type Props = {
  rules: ShortcutRules;
  /** Functions whose buttons open something instead of writing: `{ app: showApps }`. */
  open?: Partial<Record<string, (button: SelfButton) => void>>;
};

/** The device's shortcut buttons in pages of eight. It stands inside a `ShortcutProvider`. */
export function SelfButtonStrip({ rules, open = {} }: Props) {
  const styles = useStyles();
  const t = useText();
  const device = usePageDevice();
  const hold = usePagerLock();
  const { data, loading, reload } = useShortcuts();
  const [chosen, setIndex] = useState(0);
  const { buttons = [], canAdd = false } = data ?? {};
  const count = Math.ceil((buttons.length + 1) / PAGE);
  const index = Math.min(chosen, count - 1);
  const homeDeviceId = device.uuid;

  function press(button: SelfButton) {
    if (button.btnType === SCENE_BUTTON) return triggerScene(button.btnVal);
    const writes = shortcutWrites(rules, button, device, getDeviceFunValMap(homeDeviceId));
    if (!writes) return;
    const opens = open[button.btnKey];
    if (opens) opens(button);
    else applyWrites(homeDeviceId, writes);
  }

  async function add() {
    const options = [
      { label: t('add_funno'), value: FUNCTION_BUTTON },
      { label: t('combined_add_scene'), value: SCENE_BUTTON },
    ];
    const btnType = await choose(t('add'), options);
    if (!btnType) return;
    goTo('VideoAddSelfButton', {
      homeDeviceId,
      btnType,
      title: options.find(({ value }) => value === btnType)?.label,
    });
  }

  const sort = () =>
    goTo('FuncTopDragScreen', {
      id: homeDeviceId,
      itemDatas: buttons.map((button) => ({ ...button, uuid: shortcutId(button), name: button.btnName })),
    });

  function cell(place: number) {
    const button = buttons[place];
    if (button) return <ShortcutCard key={place} rules={rules} button={button} onPress={() => press(button)} onLongPress={sort} />;
    return <ShortcutCard key={place} rules={rules} onPress={canAdd && place === buttons.length ? add : undefined} />;
  }

  const page = (each: number) => (
    <View style={styles.page}>
      {[0, 4].map((row) => (
        <View key={row} style={styles.row}>
          {[0, 1, 2, 3].map((column) => cell(each * PAGE + row + column))}
        </View>
      ))}
    </View>
  );

  if (!data && !loading) {
    return (
      <View style={styles.strip}>
        <NotLoaded loading={false} reload={reload} />
      </View>
    );
  }
  const several = count > 1;
  return (
    <View
      style={styles.strip}
      // Else a pager around it might take the swipe.
      onTouchStart={() => several && hold(true)}
      onTouchEnd={() => hold(false)}
      onTouchCancel={() => hold(false)}
    >
      <Pager count={count} index={index} onIndex={setIndex} page={page} />
      {several ? (
        <View style={styles.dots}>
          {Array.from({ length: count }, (_, each) => (
            <View key={each} style={[styles.dot, each === index && styles.shown]} />
          ))}
        </View>
      ) : null}
    </View>
  );
}

const useStyles = makeStyles(colors, (theme, size) => ({
  // Above the light of a ring below it.
  strip: { zIndex: 1, height: size(298) },
  page: { gap: size(10), paddingHorizontal: size(28) },
  row: { flexDirection: 'row', gap: size(11) },
  dots: {
    position: 'absolute',
    top: size(280),
    alignSelf: 'center',
    flexDirection: 'row',
    gap: size(4),
    padding: size(4),
    borderRadius: size(9),
    backgroundColor: theme.dots,
    pointerEvents: 'none',
  },
  dot: { width: size(10), height: size(10), borderRadius: size(5), backgroundColor: theme.otherDot },
  shown: { backgroundColor: theme.shownDot },
}));
