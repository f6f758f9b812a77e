import { useEffect } from 'react';
import { CommonImage } from '#/common/display/CommonImage';
import { Press } from '#/common/button/Press';
import type { GlyphName } from '#/common/display/AppIcon';
import { getDeviceFunConfig } from '#/device/funs';
import { useText, type TextKey } from '#/locales/text';
import type { FunKey } from '#/service/funKey';
import { makeStyles } from '#/theme/theme';
import { Turning } from '../../../music/Turning';
import { useMayMove } from '../../../page/context';
import { ChoiceButton, ButtonRow } from '../../kit/ModeControl';
import { PageText } from '../../kit/PageText';
import { Fold, Gap, PanelColumn } from '../../kit/PanelColumn';
import { StagePicture } from '../../kit/StagePicture';
import { usePanelDevice } from '../../kit/usePanelDevice';

type Choice = { icon: GlyphName; label?: TextKey; text?: string };

/** Each function's choices by code, and the glyph of a code that the table lacks. */
const choices: { funNo: FunKey; name: TextKey; icon: GlyphName; byCode: Partial<Record<string, Choice>> }[] = [
  {
    funNo: 'input_source',
    name: 'input_source',
    icon: 'sync_hdmi',
    byCode: { 1: { icon: 'sync_hdmi', text: 'HDMI-1' }, 2: { icon: 'sync_hdmi', text: 'HDMI-2' } },
  },
  {
    funNo: 'mode',
    name: 'mode',
    icon: 'sync_video',
    byCode: {
      1: { icon: 'sync_video', label: 'video1' },
      2: { icon: 'sync_music', label: 'music' },
      3: { icon: 'sync_game', label: 'game' },
    },
  },
  {
    funNo: 'intensity',
    name: 'strength',
    icon: 'sync_one',
    byCode: {
      1: { icon: 'sync_one', text: '1' },
      2: { icon: 'sync_two', text: '2' },
      3: { icon: 'sync_three', text: '3' },
      4: { icon: 'sync_four', text: '4' },
    },
  },
];

/** A box that colours the lights after the picture on one of its inputs. */
export default function HueSync() {
  const styles = useStyles();
  const t = useText();
  const { device, values, on, has, write } = usePanelDevice();
  const { changeBg } = device;
  const mayMove = useMayMove();
  useEffect(() => changeBg?.(undefined, 'panel/hue-sync/background'), [changeBg]);
  const input = choices[0]!.byCode[values.input_source ?? '']?.text ?? '';

  return (
    <PanelColumn>
      <Gap weight={12} />
      <StagePicture name={on ? 'panel/hue-sync/device_on' : 'panel/hue-sync/device_off'} width={320} />
      <Gap weight={2} />
      <PageText units={40}>{input}</PageText>
      <PageText>{t('combined_sync_value1', { value1: ` ${t(on ? 'on' : 'off')}` })}</PageText>
      <Fold />
      <Gap weight={23.2} />
      <ButtonRow>
        {choices.map(({ funNo, name, icon, byCode }) => {
          if (!has(funNo)) return null;
          const options = (getDeviceFunConfig(device, funNo)?.validVals ?? []).flatMap((code) => {
            const choice = byCode[String(code)];
            return choice ? [{ value: Number(code), icon: choice.icon, label: choice.label ? t(choice.label) : (choice.text ?? '') }] : [];
          });
          return (
            <ChoiceButton
              key={funNo}
              funNo={funNo}
              hold={false}
              icon={byCode[values[funNo] ?? '']?.icon ?? icon}
              label={t(name)}
              options={options}
              disabled={funNo === 'mode' && values.status === 'charge'}
            />
          );
        })}
      </ButtonRow>
      <Gap weight={15.2} />
      <Press role="switch" aria-label={t('Switch')} aria-checked={on} onPress={() => write([{ funNo: 'switch', value: !on }])}>
        <Turning turns={on && mayMove} secondsATurn={5}>
          <CommonImage name={on ? 'panel/hue-sync/sync_on' : 'panel/hue-sync/sync_off'} style={styles.key} />
        </Turning>
      </Press>
      <Gap weight={9.2} />
    </PanelColumn>
  );
}

const useStyles = makeStyles((_, size) => ({ key: { width: size(180), height: size(180) } }));
