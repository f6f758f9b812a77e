import { Text } from 'react-native';
import { Press } from '#/common/button/Press';
import { AppIcon } from '#/common/display/AppIcon';
import { show } from '#/common/overlay/show';
import { useText } from '#/locales/text';
import { HomesPanel } from '#/screen/Home/shared/HomesPanel';
import { makeStyles, useTheme } from '#/theme/theme';
import { HEADER_HEIGHT, useScreenScale } from '#/theme/useScreenScale';
import type { WidgetHome } from './homes';

const ROW_HEIGHT = 88;
const MARGIN = 28;

type Props = { home?: WidgetHome; homes: readonly WidgetHome[]; onChange: (home: WidgetHome) => void };

/** The name of the editor's home, which opens the list of homes. It stands right under the header. */
export function HomeRow({ home, homes, onChange }: Props) {
  const styles = useStyles();
  const t = useText();
  const { theme, size } = useTheme();
  const { screenHeight } = useScreenScale();
  const name = home?.homeName || t('no_home');

  async function open() {
    const chosenId = await show<string>((close) => (
      <HomesPanel
        homes={homes.map(({ homeId, homeName }) => ({ label: homeName, value: homeId }))}
        chosenId={home?.homeId}
        top={size(HEADER_HEIGHT + ROW_HEIGHT)}
        left={size(MARGIN)}
        maxHeight={screenHeight / 2}
        onChoose={close}
      />
    )).answer;
    const chosen = homes.find(({ homeId }) => homeId === chosenId);
    if (chosen && chosenId !== home?.homeId) onChange(chosen);
  }

  return (
    <Press aria-label={name} disabled={homes.length === 0} style={styles.home} onPress={open}>
      <Text numberOfLines={1} style={styles.name}>
        {name}
      </Text>
      <AppIcon name="home_more" size={size(44)} color={theme.textDefault} />
    </Press>
  );
}

const useStyles = makeStyles((theme, size) => ({
  home: {
    height: size(ROW_HEIGHT),
    maxWidth: '100%',
    paddingHorizontal: size(MARGIN),
    alignSelf: 'flex-start',
    flexDirection: 'row',
    alignItems: 'center',
  },
  name: { flexShrink: 1, fontSize: size(36), fontWeight: '600', color: theme.textDefault },
}));
