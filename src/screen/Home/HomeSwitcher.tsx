import { useLayer } from '#/common/overlay/show';
import { useText } from '#/locales/text';
import { askScreen } from '#/navigation/askScreen';
import { goTo } from '#/navigation/goTo';
import type { MainPageInfo } from '#/service/main';
import { useTheme } from '#/theme/theme';
import { useScreenScale } from '#/theme/useScreenScale';
import { switchHome } from './load';
import { offersHomeManagement } from './rules';
import { HomesPanel, PanelRow } from './shared/HomesPanel';

type Props = { homes: NonNullable<MainPageInfo['homeList']>; homeId: string; /** In points, inside the safe area. */ margin: number };

export function HomeSwitcher({ homes, homeId, margin }: Props) {
  const t = useText();
  const { size } = useTheme();
  const { screenHeight } = useScreenScale();
  const { close } = useLayer();

  function openSettings() {
    close();
    if (homeId) goTo('HomeManageScreen', { homeId });
    else goTo('HomeListScreen', {});
  }

  async function openManagement() {
    close();
    const chosen = await askScreen('HomeListSelectScreen', {});
    if (chosen) await switchHome(chosen);
  }

  return (
    <HomesPanel
      homes={homes}
      chosenId={homeId}
      top={size(92)}
      left={margin}
      maxHeight={Math.max(screenHeight / 4, size(220))}
      onChoose={(chosen) => {
        close();
        void switchHome(chosen);
      }}
    >
      <PanelRow divided={homes.length > 0} label={t('home_setting')} glyph="home_my_setting" onPress={openSettings} />
      {offersHomeManagement(homes.length) ? (
        <PanelRow divided label={t('combined_family_manage')} glyph="home_manage" onPress={() => void openManagement()} />
      ) : null}
    </HomesPanel>
  );
}
