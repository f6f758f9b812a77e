import { useEffect } from 'react';
import { toast } from '#/common/overlay/toast';
import { textNow } from '#/locales/text';
import { replace, type ParamsOf } from '#/navigation/goTo';
import { widgetKindOf } from './config';
import { finishConfigureActivity, withStoredConfig } from './storage';

/** Reads the widget's record, and replaces itself with the editor for the widget's kind. */
export default function WidgetConfigureScreen({ params }: { params: ParamsOf<'WidgetConfigureScreen'> }) {
  useEffect(() => {
    const kind = widgetKindOf(params);
    if (!kind) {
      toast(textNow('failed_save'));
      return finishConfigureActivity();
    }
    let isOpen = true;
    void withStoredConfig(params, kind).then((widgetParams) => {
      if (!isOpen) return;
      if (kind === 'group') replace('GroupWidgetEditScreen', { widgetParams });
      else replace('WidgetCardSelectScreen', { configureType: kind, widgetParams });
    });
    return () => void (isOpen = false);
  }, [params]);
  return null;
}
