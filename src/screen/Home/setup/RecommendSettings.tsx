import { useRef, useState, type ReactNode } from 'react';
import { Text, View } from 'react-native';
import { PopupFooter } from '#/common/button/PopupFooter';
import { Press } from '#/common/button/Press';
import { ToggleSwitch } from '#/common/button/ToggleSwitch';
import { CommonImage } from '#/common/display/CommonImage';
import { Card } from '#/common/list/Card';
import { toast } from '#/common/overlay/toast';
import { chooseGesture, gestureNames, type Gesture, type GestureField, type HomeDisplayState } from '#/core/home/homeDisplay';
import { useLoad } from '#/core/loading/useLoad';
import { withLoading } from '#/core/request/call';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useText } from '#/locales/text';
import { makeStyles, useTheme } from '#/theme/theme';
import { colors } from '../colors';
import { showDefaultOftenUnitListPopup } from './DefaultFavourites';
import { confirmOverwrite, SetUpSheet } from './SetUpSheet';

export type SetUp = { display: HomeDisplayState; importRecommend: boolean };

export function RecommendSettings({ initial, onAnswer }: { initial: HomeDisplayState; onAnswer: (answer: SetUp | 'skip') => void }) {
  const styles = useStyles();
  const t = useText();
  const { size } = useTheme();
  const [display, setDisplay] = useState(initial);
  const [wantsImport, setWantsImport] = useState(true);
  // An empty set would only remove the user's own favourites.
  const asked = useRef<Promise<boolean>>(undefined);
  const canImport = useLoad((options) => {
    const request = ServiceApi.getHomeFavConfigList({}, options).then(({ length }) => length > 0);
    asked.current = request.catch(() => false);
    return request;
  }).data;

  const flag = (field: 'homeState' | 'homeAiBanner') => ({
    value: display[field],
    onChange: (on: boolean) => setDisplay({ ...display, [field]: on }),
  });

  const gesture = (field: GestureField) => ({
    value: display[field],
    onChange(chosen: Gesture) {
      const { next, notice } = chooseGesture(display, field, chosen);
      setDisplay(next);
      if (notice) toast(t(notice));
    },
  });

  async function ok() {
    // This is the only time that the import is offered.
    const importRecommend = wantsImport && !!(canImport ?? (await withLoading(true, async () => asked.current)));
    if (!importRecommend || (await confirmOverwrite())) onAnswer({ display, importRecommend });
  }

  const footer = <PopupFooter type="double" cancelText={t('跳过')} cancelPress={() => onAnswer('skip')} okPress={ok} />;
  return (
    <SetUpSheet name={t('home_recommend_setting_title')} closeOnBackdrop={false} footer={footer}>
      <Card style={[styles.card, styles.first]}>
        <Choice title={t('whole_house_state_bar')} tip={t('home_recommend_whole_house_tip')} {...flag('homeState')} />
        <CommonImage name="home/run_device" style={styles.picture} />
        <Gestures name={t('combined_control_device')} {...gesture('controlMode')} />
        <View style={styles.line} />
        <Gestures name={t('combined_look_up_detail')} {...gesture('detailMode')} />
      </Card>
      <Card style={[styles.card, styles.pictured]}>
        <Choice title={t('欢迎语')} tip={t('home_recommend_welcome_tip')} {...flag('homeAiBanner')} />
        <CommonImage name="home/welcome" style={styles.picture} />
      </Card>
      {canImport ? (
        <Card style={styles.card}>
          <Choice title={t('home_recommend_import_config')} value={wantsImport} onChange={setWantsImport}>
            <Press hitSlop={{ top: size(28), bottom: size(28) }} onPress={() => showDefaultOftenUnitListPopup()}>
              <Text style={styles.link}>{t('preview')}</Text>
            </Press>
          </Choice>
        </Card>
      ) : null}
    </SetUpSheet>
  );
}

type ChoiceProps = { title: string; tip?: string; value: boolean; onChange: (on: boolean) => void; children?: ReactNode };

function Choice({ title, tip, value, onChange, children }: ChoiceProps) {
  const styles = useStyles();
  return (
    <View style={styles.choice}>
      <View style={styles.words}>
        <Text style={styles.title}>{title}</Text>
        {tip ? <Text style={styles.tip}>{tip}</Text> : null}
      </View>
      {children}
      <ToggleSwitch small name={title} value={value} onValueChange={onChange} />
    </View>
  );
}

function Gestures({ name, value, onChange }: { name: string; value: Gesture; onChange: (gesture: Gesture) => void }) {
  const styles = useStyles();
  const t = useText();
  return (
    <View role="radiogroup" aria-label={name} style={styles.gestures}>
      <Text style={styles.name}>{name}</Text>
      <View style={styles.options}>
        {gestureNames.map(([gesture, label]) => (
          <Press key={gesture} role="radio" aria-checked={gesture === value} style={styles.option} onPress={() => onChange(gesture)}>
            <Text style={[styles.chip, gesture === value && styles.chosen]}>{t(label)}</Text>
          </Press>
        ))}
      </View>
    </View>
  );
}

const useStyles = makeStyles(colors, (theme, size) => ({
  card: { paddingRight: size(30), borderRadius: size(26) },
  first: { marginTop: 0 },
  pictured: { paddingBottom: size(20) },
  choice: { flexDirection: 'row', alignItems: 'center', gap: size(24), minHeight: size(100), paddingVertical: size(24) },
  words: { flex: 1, gap: size(6) },
  title: { fontSize: size(28), fontWeight: '500', color: theme.titleTextColor },
  tip: { fontSize: size(24), color: theme.SecondaryTextColor },
  link: { fontSize: size(26), color: theme.categoryRunOn },
  picture: { width: '100%', height: size(140) },
  line: { height: size(1), backgroundColor: theme.listLine },
  gestures: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'space-between', paddingVertical: size(6) },
  name: { paddingVertical: size(12), fontSize: size(26), color: theme.titleTextColor },
  options: { flexDirection: 'row', flexWrap: 'wrap', flexShrink: 1, columnGap: size(10) },
  option: { height: size(88), justifyContent: 'center' },
  chip: {
    paddingHorizontal: size(20),
    overflow: 'hidden',
    borderRadius: size(28),
    fontSize: size(24),
    lineHeight: size(56),
    color: theme.listTextSub,
    backgroundColor: theme.musicTabUnSelectBg,
  },
  chosen: { color: theme.musicTabSelectText, backgroundColor: theme.musicTabSelectedBg },
}));
