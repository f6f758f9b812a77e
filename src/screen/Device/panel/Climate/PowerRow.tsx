import type { ReactNode } from 'react';
import { View } from 'react-native';
import { Press } from '#/common/button/Press';
import { AppIcon } from '#/common/display/AppIcon';
import { useText } from '#/locales/text';
import { makeStyles, useTheme } from '#/theme/theme';
import { useOpened } from '../kit/ModeControl';
import { PageText, usePageInk } from '../kit/PageText';
import type { Opened } from '../kit/PanelSheet';
import { PowerPill } from '../kit/PowerPill';
import { usePanelDevice } from '../kit/usePanelDevice';

type Props = {
  /** The power button holds echoes. */
  hold?: boolean;
  /** Asked before the device is switched: false refuses. */
  maySwitch?: () => boolean;
  showPower?: boolean;
  /** The sheet behind the link "more". Without it there is no link. */
  more?: (opened: Opened & { name: string }) => ReactNode;
  /** The link also works while the device is off. */
  moreWhileOff?: boolean;
};

/** The power button, and beside it a link to a sheet of the panel's own. */
export function PowerRow({ hold, maySwitch, showPower = true, more, moreWhileOff = false }: Props) {
  const styles = useStyles();
  const { size } = useTheme();
  const t = useText();
  const ink = usePageInk();
  const { on, write } = usePanelDevice();
  const [opened, open] = useOpened();
  const disabled = !on && !moreWhileOff;

  function toggle() {
    if (maySwitch?.() ?? true) write([{ funNo: 'switch', value: !on, hold }]);
  }

  return (
    <View style={styles.row}>
      {showPower ? <PowerPill on={on} onPress={toggle} /> : null}
      {more ? (
        <Press disabled={disabled} activeOpacity={0.5} style={[styles.more, disabled && styles.dimmed]} onPress={open}>
          <PageText units={24} style={styles.word}>
            {t('more')}
          </PageText>
          <AppIcon name="home_more" size={size(24)} color={ink} />
        </Press>
      ) : null}
      {more?.({ ...opened, name: t('more') })}
    </View>
  );
}

const useStyles = makeStyles((_, size) => ({
  row: { width: size(750), maxWidth: '100%', height: size(104), alignItems: 'center' },
  more: {
    position: 'absolute',
    right: size(28),
    width: size(180),
    height: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
  },
  word: { flexShrink: 1 },
  dimmed: { opacity: 0.75 },
}));
