import { useState } from 'react';
import { Text, View } from 'react-native';
import { Press } from '#/common/button/Press';
import { Sheet } from '#/common/overlay/Sheet';
import { show } from '#/common/overlay/show';
import { CommonEmptyView } from '#/common/page/CommonEmptyView';
import { HeaderBar } from '#/common/page/HeaderBar';
import { HeaderBackButton } from '#/common/page/HeaderButtons';
import { useDevice } from '#/core/home/useDevice';
import { useText } from '#/locales/text';
import { Tick } from '#/screen/Pick/records/Tick';
import { makeStyles } from '#/theme/theme';
import { editorFor, offersSync } from './editors';
import type { FunEditorProps, FunValueRequest, FunValueResult } from './request';

/** Opens the editor of one function value. Resolves with undefined if the user leaves without saving. */
export const editFunValue = (request: FunValueRequest) =>
  show<FunValueResult>((close) => <FunValueEditorModal request={request} onAnswer={close} />).answer;

function FunValueEditorModal({ request, onAnswer }: { request: FunValueRequest; onAnswer: (result?: FunValueResult) => void }) {
  const styles = useStyles();
  const t = useText();
  const [sync, setSync] = useState(false);
  const row = editorFor(request.showType, useDevice(request.deviceId).pageType);
  const title = t('combined_add_function_value');
  const props: FunEditorProps = {
    ...request,
    sync,
    isPage: !!row?.own,
    save: (value, valueName, valI18nKey) => onAnswer({ value, valueName, valI18nKey }),
    close: () => onAnswer(),
  };

  const header = (
    <View>
      <HeaderBar title={title} left={<HeaderBackButton onPress={props.close} />} />
      {offersSync(request.showType) ? (
        <Press role="checkbox" aria-checked={sync} style={styles.sync} onPress={() => setSync(!sync)}>
          <Tick on={sync} />
          <Text style={styles.syncText}>{t('combined_synccontrol')}</Text>
        </Press>
      ) : null}
    </View>
  );
  return (
    <Sheet name={title} position="screen" header={row?.own ? undefined : header}>
      {row ? <row.View {...props} /> : <CommonEmptyView type="common" title={t('no_data')} />}
    </Sheet>
  );
}

const useStyles = makeStyles((theme, size) => ({
  sync: { height: size(88), paddingHorizontal: size(30), alignSelf: 'flex-end', flexDirection: 'row', alignItems: 'center', gap: size(12) },
  syncText: { fontSize: size(26), color: theme.listTextSub },
}));
