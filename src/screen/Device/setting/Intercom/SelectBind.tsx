import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import { Press } from '#/common/button/Press';
import { AppIcon } from '#/common/display/AppIcon';
import { toast } from '#/common/overlay/toast';
import { CommonEmptyView } from '#/common/page/CommonEmptyView';
import { NotLoaded } from '#/common/page/NotLoaded';
import { PageBody } from '#/common/page/PageBody';
import { PullToRefresh } from '#/common/page/PullToRefresh';
import { checkParseInt } from '#/core/format/check';
import { getRoomName } from '#/core/lan/intercom/rooms';
import { useText } from '#/locales/text';
import { goTo, type ParamsOf } from '#/navigation/goTo';
import { useHeader } from '#/navigation/useHeader';
import { useLeave } from '#/navigation/useLeave';
import { makeStyles, useTheme } from '#/theme/theme';
import { DeviceGlyph, SceneIcon } from './EntryIcon';
import { changeKey, usePanelLists, usePanelWork } from './panelLists';
import { PanelRow } from './PanelRow';

/** How a key names what it runs. */
const KeyType = { scene: 2, device: 3 } as const;
const SCENES = 1;

/** Binds one of the panel's keys to one of its own devices or scenes. */
export default function SelectBind({ params: { deviceId, selectedIndex, type } }: { params: ParamsOf<'SelectBind'> }) {
  const styles = useStyles();
  const { theme, size } = useTheme();
  const t = useText();
  const leave = useLeave();
  const work = usePanelWork();
  const lists = usePanelLists(deviceId);
  const [chosen, setChosen] = useState<string>();
  const { ip, devices = [], scenes = [], rooms = [] } = lists.data ?? {};
  const isOfScenes = checkParseInt(type) === SCENES;

  const entries = isOfScenes
    ? scenes.map((scene) => ({ ...scene, type: KeyType.scene, icon: <SceneIcon imgId={scene.imgId} />, text: undefined }))
    : devices.map((device) => ({
        id: device.deviceId,
        name: device.name,
        type: KeyType.device,
        icon: <DeviceGlyph {...device} />,
        text: device.room ?? getRoomName(rooms, String(device.location)),
      }));

  /** A key runs only what the panel itself has, so that has to be added first. */
  const addToPanel = () => goTo('Manage', { deviceId, type, title: t(isOfScenes ? 'combined_manage_scene' : 'combined_manage_device') });

  function bind() {
    if (ip && entries.length === 0) return addToPanel();
    const entry = entries.find(({ id }) => id !== undefined && String(id) === chosen);
    // Half a binding would run another device under this one's name.
    if (!entry?.id) return toast(t(entries.length > 0 ? 'please_select' : 'request_wrong'));
    const { id, name = '', type: keyType } = entry;
    return work(() => changeKey(deviceId, checkParseInt(selectedIndex), { id, name, type: keyType }), leave);
  }
  useHeader({ onRight: bind });

  if (!lists.data) return <NotLoaded {...lists} />;
  return (
    <PageBody>
      <PullToRefresh onRefresh={lists.refresh}>
        <ScrollView role="radiogroup" contentContainerStyle={styles.list}>
          {entries.map(({ id, name = '', icon, text }, index) => {
            const ticked = String(id) === chosen;
            return (
              <Press
                key={index}
                role="radio"
                aria-label={name}
                aria-checked={ticked}
                style={styles.card}
                onPress={() => setChosen(String(id))}
              >
                <PanelRow icon={icon} name={name} text={text}>
                  {ticked ? <AppIcon name="home_select" size={size(36)} color={theme.logo} /> : <View />}
                </PanelRow>
              </Press>
            );
          })}
          {entries.length === 0 ? (
            <CommonEmptyView type="common" title={t(isOfScenes ? 'NoData_noscene' : 'no_device')} onPicture={ip ? addToPanel : undefined} />
          ) : null}
        </ScrollView>
      </PullToRefresh>
    </PageBody>
  );
}

const useStyles = makeStyles((theme, size) => ({
  list: { flexGrow: 1, paddingVertical: size(20), paddingHorizontal: size(28) },
  card: { marginBottom: size(20), borderRadius: size(30), backgroundColor: theme.listCard, boxShadow: theme.cardShadow },
}));
