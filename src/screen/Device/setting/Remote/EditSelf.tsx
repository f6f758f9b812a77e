import { useState } from 'react';
import { Text } from 'react-native';
import { DeleteRow } from '#/common/button/DeleteRow';
import { Press } from '#/common/button/Press';
import { useOneAtATime } from '#/common/button/useOneAtATime';
import { confirm } from '#/common/overlay/confirm';
import { toast } from '#/common/overlay/toast';
import { NotLoaded } from '#/common/page/NotLoaded';
import { invalidate } from '#/core/events/changes';
import { useLoad } from '#/core/loading/useLoad';
import { isAccepted } from '#/core/request/accepted';
import { ServiceApi } from '#/core/request/ServiceApi';
import { useText } from '#/locales/text';
import type { ParamsOf } from '#/navigation/goTo';
import { useLeave } from '#/navigation/useLeave';
import type { LearnedFunction } from '#/service/studyDevice';
import { makeStyles, useTheme } from '#/theme/theme';
import { codeOf } from '../../panel/Remote/learned/codeOf';
import { SettingRowsPage } from '../kit/SettingRows';
import { waitForKey } from './LearningBox';

/** One key of a learning remote: its name, and the signal that it has learned. */
export default function EditSelf({ params }: { params: ParamsOf<'EditSelf'> }) {
  const t = useText();
  const styles = useStyles();
  const { theme } = useTheme();
  const oneAtATime = useOneAtATime();
  const leave = useLeave();
  const { deviceId, funNoVal = '' } = params;
  // Learning may give the key another code.
  const [funVal, setFunVal] = useState(funNoVal);
  const key = useLoad(
    async (): Promise<LearnedFunction> => (funVal ? ServiceApi.getCommonFunUnit({ deviceId, funVal }) : {}),
    [deviceId, funVal],
  );
  if (!key.data) return <NotLoaded loading={key.loading} reload={key.reload} />;
  const { funName = '', valStatus } = key.data;
  const isLearned = valStatus === 1;

  async function rename(name: string) {
    const answer = await ServiceApi.saveCommonFun({ deviceId, funName: name, funVal });
    if (!funVal) setFunVal(await codeOf(answer, { deviceId, funName: name }));
  }

  async function learn() {
    if (!funName) return toast(t('function_name_empty'));
    // The request shows its own failure.
    const answer = await ServiceApi.studyCommonFun({ deviceId, funName, startStudy: true, funVal }, { loading: true }).catch(
      () => undefined,
    );
    if (!answer) return;
    const code = answer.funVal || funVal || (await codeOf(answer, { deviceId, funName }));
    const learned = await waitForKey(async () => {
      const { valStatus: status } = await ServiceApi.getCommonFunUnit({ deviceId, funVal: code }, { silent: true });
      return status === 1;
    });
    if (learned) {
      toast(t('study_success'));
      invalidate('learnedKeys');
    }
    setFunVal(code);
    key.reload();
  }

  async function remove() {
    if (!(await confirm({ title: t('hint'), content: t('confirm_delete'), danger: true }))) return;
    if (!(await isAccepted(ServiceApi.delCommonFun({ deviceId, funVal })))) return;
    toast(t('del_success'));
    leave();
  }

  return (
    <SettingRowsPage
      device={{ uuid: deviceId }}
      source={key}
      groups={[
        {
          rows: [
            {
              kind: 'text',
              as: 'dialog',
              title: t('combined_button_name'),
              placeholder: t('enter_function_name'),
              current: funName,
              write: { service: rename },
            },
          ],
        },
        {
          rows: [
            {
              title: t('combined_button_status'),
              value: t(isLearned ? 'studied' : 'to_study'),
              valueStyle: isLearned ? undefined : { color: theme.amberText },
            },
          ],
        },
      ]}
    >
      <Press style={styles.ring} onPress={() => oneAtATime(learn)}>
        <Text style={styles.word}>{t(isLearned ? 'restudy' : 'start_study')}</Text>
      </Press>
      {funVal ? <DeleteRow label={t('delete')} onPress={() => oneAtATime(remove)} /> : null}
    </SettingRowsPage>
  );
}

const useStyles = makeStyles((theme, size) => ({
  ring: {
    width: size(300),
    height: size(300),
    alignSelf: 'center',
    justifyContent: 'center',
    marginVertical: size(60),
    borderRadius: size(150),
    borderWidth: size(8),
    borderColor: theme.logo,
  },
  word: { textAlign: 'center', fontSize: size(32), color: theme.textDefault },
}));
