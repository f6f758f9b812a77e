import { useState } from 'react';
import { ScrollView } from 'react-native';
import { PopupFooter } from '#/common/button/PopupFooter';
import { toggled } from '#/common/input/toggled';
import { toast } from '#/common/overlay/toast';
import { BasePage } from '#/common/page/BasePage';
import { useText } from '#/locales/text';
import { useAnswer } from '#/navigation/askScreen';
import type { ParamsOf } from '#/navigation/goTo';
import { useLeave } from '#/navigation/useLeave';
import { ActionSummary } from '#/screen/Pick/records/ActionSummary';
import { RowKind } from '#/screen/Pick/records/options';
import { SelectListItem } from '#/screen/Pick/records/SelectListItem';
import type { SceneResultItem } from '#/service/ai.types';

/** Asks which of a scene's actions take over the value of another. */
export default function SelectSameTypeDeviceScreen({ params }: { params: ParamsOf<'SelectSameTypeDeviceScreen'> }) {
  const t = useText();
  const actions = params.dataList;
  const [ticked, setTicked] = useState<SceneResultItem[]>([]);
  const answer = useAnswer<'SelectSameTypeDeviceScreen'>();
  const leave = useLeave();
  return (
    <BasePage bottomSafe headerTitle={t('select_device')} showEmpty={actions.length === 0}>
      <ScrollView>
        {actions.map((action, index) => (
          <SelectListItem
            key={index}
            type={RowKind.device}
            item={action}
            ticked={ticked.includes(action)}
            onPress={() => setTicked(toggled(ticked, action))}
          >
            <ActionSummary action={action} />
          </SelectListItem>
        ))}
      </ScrollView>
      <PopupFooter
        type="double"
        okPress={() => (ticked.length > 0 ? void answer(ticked) : toast(t('please_select_device')))}
        cancelPress={leave}
      />
    </BasePage>
  );
}
