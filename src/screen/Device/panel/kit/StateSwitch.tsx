import type { ReactNode } from 'react';
import { View } from 'react-native';
import { Press } from '#/common/button/Press';
import { useText } from '#/locales/text';
import { makeStyles } from '#/theme/theme';
import { useIsLow } from '#/theme/useScreenScale';
import { usePageDevice } from '../../page/context';
import { DeviceSign } from './DeviceSign';
import { PageText } from './PageText';
import { Fold, Gap, PanelColumn } from './PanelColumn';
import { StagePicture } from './StagePicture';

type PageProps = {
  on: boolean;
  /** What the device is now, in a word, if it can tell. */
  state?: string;
  /** The buttons stand near the top of the page, and not in its middle. */
  raised?: boolean;
};

/** The page of a device that only knows on and off: its sign and state, and its buttons. */
export function SignPage({ on, state, raised = false, children }: PageProps & { children: ReactNode }) {
  const styles = useStyles();
  const isLow = useIsLow();
  const t = useText();
  const { online } = usePageDevice();
  return (
    <PanelColumn>
      {raised && !isLow ? null : <Gap weight={60} />}
      <View style={styles.sign}>
        <DeviceSign lit={on} width={130} />
        {state ? <PageText units={36}>{online === false ? t('offline') : state}</PageText> : null}
      </View>
      <Fold />
      <Gap weight={isLow ? 90 : 0} />
      {children}
      <Gap weight={90} />
    </PanelColumn>
  );
}

type Props = PageProps & { /** Of the button, for a screen reader. */ label: string; onPress: () => void };

/** A `SignPage` with one large button, which shows the state, too. */
export const StateSwitch = ({ label, onPress, ...page }: Props) => (
  <SignPage {...page}>
    <Press role="switch" aria-label={label} aria-checked={page.on} onPress={onPress}>
      <StagePicture name={page.on ? 'panel/switch/switch_on' : 'panel/switch/switch_off'} width={348} />
    </Press>
  </SignPage>
);

const useStyles = makeStyles((_, size) => ({
  sign: { minHeight: size(246), paddingBottom: size(16), alignItems: 'center', justifyContent: 'flex-end', gap: size(20) },
}));
