import { useRef } from 'react';
import { QrScannerView } from '#/common/input/QrScannerView';
import { toast } from '#/common/overlay/toast';
import { getToken } from '#/core/account/session';
import { servicePage } from '#/core/request/client';
import { ServiceApi } from '#/core/request/ServiceApi';
import { getSystemLanguage } from '#/locales/language';
import { useText } from '#/locales/text';
import { goTo } from '#/navigation/goTo';
import { useLeave } from '#/navigation/useLeave';
import { previewPartnerPanel } from '#/partner/loader/openPanel';
import { getThemeMode } from '#/platform/theme';
import { showInviteDialog } from '../Homes/shared/CommonInviteDialog';
import { readCode, withQuery } from './scannedCode';

const panelThemes = { '1': 'light', '2': 'dark', '3': 'system' } as const;

export default function ScanScreen() {
  const t = useText();
  const leave = useLeave();
  // The camera reports a code again and again while it is in sight.
  const lastText = useRef('');

  function joined() {
    toast(t('join_success'), 'center');
    leave();
  }

  async function handle(text: string) {
    if (text === lastText.current) return;
    lastText.current = text;
    const scanned = readCode(text, servicePage('/appwap/scanAuthCode'));
    switch (scanned.kind) {
      case 'webLogin':
        return goTo('WebViewScreen', { title: t('scan'), url: withQuery(text, { token: getToken(), lan: getSystemLanguage() }) });
      case 'webPage':
        return goTo('WebViewScreen', { title: t('scan'), url: text });
      case 'panel':
        leave();
        return scanned.panel && previewPartnerPanel(scanned.panel, panelThemes[await getThemeMode()]);
      case 'invitation':
        if (!(await showInviteDialog({ tip: t('sure_join_family') }))) return;
        return ServiceApi.addFamilyMemberByCode({ code: scanned.code }).then(joined, () => {});
      case 'text':
        return showInviteDialog({ scanType: 0, scanData: text });
    }
  }

  return <QrScannerView handleScanData={handle} />;
}
