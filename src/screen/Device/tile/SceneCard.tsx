import { useEffect, useRef, useState } from 'react';
import { StyleSheet, Text, View, type StyleProp, type ViewStyle } from 'react-native';
import { AppIcon, hasIcon, type GlyphName } from '#/common/display/AppIcon';
import { Lottie } from '#/common/display/Lottie';
import { Press } from '#/common/button/Press';
import { MarqueeText } from '#/common/display/MarqueeText';
import { useScene } from '#/core/home/scenes';
import { triggerScene } from '#/core/home/triggerScene';
import { unitSizes } from '#/device/kinds';
import { getSceneColor } from '#/img/scenes';
import { useText } from '#/locales/text';
import { gradient } from '#/platform/gradient';
import { keyframes, MotionView } from '#/platform/motion';
import { SceneTypeEnum } from '#/service/kinds';
import type { SceneRecord } from '#/service/records';
import { makeStyles, useTheme } from '#/theme/theme';
import { colors } from './colors';
import { Halo } from './Halo';
import type { SceneMenuProps } from './sceneMenu';

type Props = SceneMenuProps & {
  uuid: string;
  /** Shown when it is of a kind that the home's list doesn't hold. */
  record?: SceneRecord;
  /** Takes no tap and no long press. */
  disabledOperation?: boolean;
  /** Its list puts a check box into the upper right corner. */
  still?: boolean;
  /** A `backgroundColor` takes the gradient's place. */
  containerStyle?: StyleProp<ViewStyle>;
};

/** A run ends with its animation, and after this many milliseconds at the latest. */
const LONGEST_RUN = 2000;

const afterTheHalo = keyframes({ '0%': { opacity: 0 }, '99%': { opacity: 0 }, '100%': { opacity: 1 } }, { duration: 100 });

/** A scene in any list. A tap runs it; a long press opens its menu, or on the Home tab tells the owner. */
export function SceneCard({ uuid, record, disabledOperation, still, containerStyle, ...owner }: Props) {
  const styles = useStyles();
  const t = useText();
  const { theme, size } = useTheme(colors);
  const scene = useScene(uuid, record);
  const card = useRef<View>(null);
  const [running, setRunning] = useState(false);

  useEffect(() => {
    if (!running) return;
    const timer = setTimeout(() => setRunning(false), LONGEST_RUN);
    return () => clearTimeout(timer);
  }, [running]);

  function run() {
    if (running || !scene.canControl) return;
    setRunning(true);
    triggerScene(uuid, scene.jumpUrl);
  }

  function hold() {
    if (owner.type === 'home') owner.onLongPress?.(true);
    else void openMenu(card.current, { ...scene, uuid }, owner);
  }

  if (!scene.uuid) return null;
  const enabled = scene.sceneStatus === 1;
  const glyph = hasIcon(scene.iconIndex) ? scene.iconIndex : 'currency';
  const color = getSceneColor(glyph);
  const hasBadge = badges.has(scene.sceneType ?? 0);
  const flat = !!StyleSheet.flatten(containerStyle)?.backgroundColor;
  return (
    <Press
      ref={card}
      aria-label={scene.name}
      aria-busy={running}
      accessibilityHint={scene.desc}
      accessibilityActions={[{ name: 'longpress', label: t('more') }]}
      onAccessibilityAction={hold}
      disabled={disabledOperation}
      style={[styles.card, !flat && styles.lit, containerStyle]}
      onPress={run}
      onLongPress={hold}
    >
      <Halo shape="scene" color={color} strength={Number(enabled)} />
      <Halo shape="run" color={color} strength={Number(running)} />
      <AppIcon name={glyph} size={size(60)} color={enabled ? color : theme.disabledScene} />
      <View style={[styles.words, hasBadge && styles.besideBadge]}>
        <View style={styles.line}>
          <Text numberOfLines={2} style={[styles.name, still && !hasBadge && styles.besideTick, !enabled && styles.restingName]}>
            {scene.name}
          </Text>
        </View>
        <View style={[styles.line, hasBadge && styles.descBesideBadge]}>
          <MarqueeText style={styles.desc} gap={50} pace={20} rest={3000}>
            {scene.desc ?? ''}
          </MarqueeText>
        </View>
      </View>
      <Badge {...scene} />
      {running ? (
        <MotionView style={[styles.layer, afterTheHalo]}>
          <Lottie name="scene-run" style={styles.layer} onEnd={() => setRunning(false)} />
        </MotionView>
      ) : null}
    </Press>
  );
}

async function openMenu(card: View | null, scene: SceneRecord, owner: SceneMenuProps) {
  const loaded = await import('./sceneMenu').catch((error: unknown) => console.warn("A scene's menu could not be loaded.", error));
  if (card) await loaded?.showSceneMenu(card, scene, owner);
}

const { Loop, Multi, LogicDistribute } = SceneTypeEnum;
const SYNCED = 3;
const badges = new Map<number, GlyphName>([
  [Loop, 'scene_running'],
  [Multi, 'scene_multi_state'],
  [LogicDistribute, 'scene_local'],
]);

function Badge({ sceneType, sceneStatus, loopSceneStatus, logicDistributedSyncStatus }: Partial<SceneRecord>) {
  const styles = useStyles();
  const { theme, size } = useTheme(colors);
  const type = sceneType ?? 0;
  if (!badges.has(type)) return null;
  const stopped = type === Loop && loopSceneStatus === 0;
  const unsynced = type === LogicDistribute && logicDistributedSyncStatus !== SYNCED;
  const color = stopped ? theme.stoppedScene : unsynced ? theme.unsyncedScene : theme.logo;
  return (
    <View style={[styles.badge, { backgroundColor: `${color}10` }, sceneStatus !== 1 && styles.resting]}>
      <AppIcon name={badges.get(type)} size={size(32)} color={color} />
    </View>
  );
}

const useStyles = makeStyles((theme, size) => ({
  card: {
    width: size(unitSizes.scene.w),
    height: size(unitSizes.scene.h),
    paddingLeft: size(30),
    paddingRight: size(17),
    flexDirection: 'row',
    alignItems: 'center',
    gap: size(20),
    borderRadius: size(30),
    boxShadow: theme.cardShadow,
    userSelect: 'none',
  },
  lit: gradient(`linear-gradient(90deg, ${theme.unitLinearStart}, ${theme.unitLinearEnd})`),
  layer: { position: 'absolute', inset: 0, borderRadius: size(30), overflow: 'hidden', pointerEvents: 'none' },
  // Below a name of two high lines there is no room for the description: it wraps into a next column, which can't be seen.
  words: {
    flex: 1,
    maxHeight: size(unitSizes.scene.h - 16),
    flexWrap: 'wrap',
    justifyContent: 'center',
    gap: size(6),
    overflow: 'hidden',
    pointerEvents: 'none',
  },
  line: { width: '100%' },
  resting: { opacity: 0.5 },
  restingName: { opacity: 0.75 },
  name: { fontSize: size(28), lineHeight: size(32), fontWeight: '500', color: theme.listTextMain },
  desc: { fontSize: size(24), color: theme.listTextSub },
  besideTick: { marginRight: size(46) },
  // The name only touches its upper edge, and needs the width for long words.
  besideBadge: { marginRight: size(24) },
  descBesideBadge: { paddingRight: size(26) },
  badge: {
    position: 'absolute',
    right: size(16),
    bottom: size(16),
    width: size(48),
    height: size(48),
    borderRadius: size(24),
    alignItems: 'center',
    justifyContent: 'center',
  },
}));
