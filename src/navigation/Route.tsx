import { useIsFocused, useRoute } from '@react-navigation/native';
import { Suspense, useEffect, useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ScreenContext } from '#/common/overlay/screens';
import { useHomeId } from '#/core/account/session';
import { emitMsg } from '#/core/events/bus';
import { ScreenHome } from '#/core/loading/screenHome';
import { Covered } from '#/platform/covered';
import { ForAdmins } from './ForAdmins';
import { goBack } from './goTo';
import { Header } from './Header';
import { Notice, Waiting } from './Notice';
import type { HeaderRow, Params } from './row';
import { ScreenBoundary } from './ScreenBoundary';
import { loadedScreen, loadScreen, type Screen } from './screens';
import { screenId } from './screenIds';
import { isTab } from './tabs';
import { UnlessDeleted } from './UnlessDeleted';
import { createHeaderSlot, HeaderSlot } from './useHeader';

const noParams: Params = {};

/** One open route: its header, and below it the screen or what stands in its place. */
export function Route({ name, row, params }: { name: string; row: HeaderRow; params?: Params }) {
  const [slot] = useState(createHeaderSlot);
  const hasHeader = row.title !== undefined;
  const id = screenId(useRoute());
  const deviceId = params?.deviceId;
  const loaded = <LoadedScreen name={name} params={params ?? noParams} hasHeader={hasHeader} />;
  const screen = row.forAdmins ? <ForAdmins hasHeader={hasHeader}>{loaded}</ForAdmins> : loaded;
  return (
    <OnlyOnTop leave={goBack}>
      <ScreenContext value={id}>
        <HeaderSlot value={slot}>
          {hasHeader ? <Header row={row} params={params} /> : null}
          <View style={styles.fill}>
            <ScreenBoundary hasHeader={hasHeader}>
              {typeof deviceId === 'string' ? (
                <UnlessDeleted deviceId={deviceId} hasHeader={hasHeader}>
                  {screen}
                </UnlessDeleted>
              ) : (
                screen
              )}
            </ScreenBoundary>
          </View>
        </HeaderSlot>
      </ScreenContext>
    </OnlyOnTop>
  );
}

/** Keeps keys and screen readers from a covered screen. Its children are not redrawn by that. `leave` answers VoiceOver's gesture for Back. */
export function OnlyOnTop({ leave, children }: { leave?: () => void; children: ReactNode }) {
  const covered = !useIsFocused();
  return (
    <View collapsable={false} style={styles.fill} inert={covered} aria-hidden={covered} onAccessibilityEscape={leave}>
      <Covered value={covered}>{children}</Covered>
    </View>
  );
}

/** A tab has none. A link may open a screen before any home is known: it then belongs to the first. */
function useOpeningHome(name: string) {
  const current = useHomeId();
  const [opening, setOpening] = useState(current);
  if (!opening && current) setOpening(current);
  return isTab(name) ? undefined : opening;
}

/** Not `lazy`: that keeps a failure for good, and React holds back what suspended for 300 ms. */
function LoadedScreen({ name, params, hasHeader }: { name: string; params: Params; hasHeader: boolean }) {
  // Its state may be made of the parameters, so with others it begins anew.
  const [opened, setOpened] = useState({ params, count: 0 });
  if (opened.params !== params) setOpened({ params, count: opened.count + 1 });
  const [{ Loaded, failed }, setLoad] = useState<{ Loaded?: Screen; failed?: true }>(() => ({ Loaded: loadedScreen(name) }));
  const waiting = !Loaded && !failed;
  const home = useOpeningHome(name);

  useEffect(() => {
    if (!waiting) return;
    loadScreen(name).then(
      (screen) => setLoad({ Loaded: screen }),
      (error: unknown) => {
        console.warn(`The screen "${name}" could not be loaded.`, error);
        setLoad({ failed: true });
      },
    );
  }, [name, waiting]);

  function retry() {
    emitMsg('code_retried');
    setLoad({});
  }

  if (failed) return <Notice says="loadFailed" hasHeader={hasHeader} retry={retry} />;
  if (!Loaded) return <Waiting hasHeader={hasHeader} />;
  return (
    <ScreenHome value={home}>
      <Suspense fallback={<Waiting hasHeader={hasHeader} />}>
        <Loaded key={opened.count} params={params} />
      </Suspense>
    </ScreenHome>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
