import { Text } from 'react-native';
import { checkParseInt } from '#/core/format/check';
import { useFun } from '#/core/home/useFun';
import { PanelBindType } from '#/device/wallPanel/bindings';
import { useText } from '#/locales/text';
import type { PanelKeyRecord } from '#/service/panel.types';
import { makeStyles } from '#/theme/theme';
import { usePageDevice } from '../../page/context';
import type { BindingGroup } from './BindingCard';
import { BindingList, keyGroup } from './BindingList';
import { colors } from './colors';
import { Face } from './Face';
import { usePanelBindings } from './usePanelBindings';

/** The wall panel of an air conditioner, floor heating, a fresh-air unit or a curtain. Each key has one kind of binding. */
export default function ClimatePanel() {
  const panel = usePanelBindings(usePageDevice().uuid);
  function groupOf(key: PanelKeyRecord): BindingGroup {
    const bindType = key.bindType || PanelBindType.climate;
    const add = () => panel.add(key.uuid, { bindType, bindKey: key.bindKey }, { showCategory: true, candidateKind: { bindType } });
    return { ...keyGroup(panel, key), adds: [{ label: 'combined_add_bind', onPress: add }] };
  }
  return <BindingList face={<ClimateFace />} panel={panel} groupsOf={(keys) => keys.map(groupOf)} />;
}

/** Only the line above it is measured. The dial's number is decoration. */
function ClimateFace() {
  const styles = useStyles();
  const t = useText();
  const { present, value } = useFun(usePageDevice(), 'curtemp');
  const degrees = checkParseInt(value, NaN);
  return (
    <>
      {present ? (
        <Text style={styles.reading}>{`${t('combined_indoor_temperature')} ${Number.isNaN(degrees) ? '-' : `${degrees}℃`}`}</Text>
      ) : null}
      <Face picture="panel/wall/Panel_HVAC">
        <Text style={[styles.mark, styles.top, styles.left]}>{t('mode')}</Text>
        <Text style={[styles.mark, styles.bottom, styles.left]}>{t('wind_speed')}</Text>
        <Text style={[styles.mark, styles.top, styles.right]}>{t('temp')}+</Text>
        <Text style={[styles.mark, styles.bottom, styles.right]}>{t('temp')}-</Text>
        <Text aria-hidden style={styles.dial}>
          26
        </Text>
      </Face>
    </>
  );
}

const useStyles = makeStyles(colors, (theme, size) => ({
  reading: { fontSize: size(28), fontVariant: ['tabular-nums'], color: theme.listTextSub },
  mark: { position: 'absolute', width: size(200), fontSize: size(24), color: theme.faceText },
  top: { top: size(50) },
  bottom: { bottom: size(50) },
  left: { left: size(40) },
  right: { right: size(40), textAlign: 'right' },
  dial: { fontSize: size(64), fontWeight: '300', color: theme.dialText },
}));
