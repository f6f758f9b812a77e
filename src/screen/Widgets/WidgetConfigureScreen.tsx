import { useEffect } from 'react';
import { toast } from '#/common/ask/toast';
import { getToken } from '#/core/account/session';
import { textNow } from '#/locales/text';
import { replace, type ParamsOf } from '#/navigation/goTo';
import { bridge } from '#/platform/bridges';
import { widgetKindOf } from './config';
import { finishConfigureActivity, withStoredConfig } from './storage';

/** Reads the widget's record, and replaces itself with the editor for the widget's kind. */
export default function WidgetConfigureScreen({ params }: { params: ParamsOf<'WidgetConfigureScreen'> }) {
  useEffect(() => {
    if (!getToken()) {
      bridge('ActivityBridge')?.openMainActivity?.();
      return finishConfigureActivity();
    }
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
