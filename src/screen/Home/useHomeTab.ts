import { useFocusEffect, useNavigation, type NavigationProp, type ParamListBase } from '@react-navigation/native';
import { useEffect } from 'react';
import { onWindowBack } from '#/common/overlay/onWindowBack';
import { toast } from '#/common/overlay/toast';
import { addListener } from '#/core/events/bus';
import { textNow } from '#/locales/text';
import { onForeground } from '#/platform/appState';
import { leaveApp } from '#/platform/back';
import { showInvitations } from '../Homes/shared/invitations';
import { checkRecommendOffer, followHome, loadHomePage, refreshBanners, refreshWeather } from './load';

const onAnswered = () => loadHomePage({ silent: true });

/** For those that came while the app was open. */
export const showNewInvitations = () => void showInvitations({ onAnswered, onlyNew: true }).catch(() => {});

type Navigation = NavigationProp<ParamListBase>;

/** What the Home tab does by itself while it is mounted: it loads the home, follows its changes, and makes offers. */
export function useHomeTab() {
  const navigation = useNavigation<Navigation>();
  useEffect(() => start(navigation), [navigation]);
  useFocusEffect(askBeforeLeaving);
}

const untilFocused = (navigation: Navigation) =>
  new Promise<void>((resolve) => {
    if (navigation.isFocused()) return resolve();
    const stop = navigation.addListener('focus', () => {
      stop();
      resolve();
    });
  });

function start(navigation: Navigation) {
  let justStarted = true;

  function refreshWeatherAndBanners() {
    // The first call may come from the launch itself, which loads both with the main page.
    if (justStarted) {
      justStarted = false;
      return;
    }
    refreshWeather();
    refreshBanners();
  }

  loadHomePage({ opens: true })
    .then(() => showInvitations({ onAnswered }))
    // The offer is about this tab, and must not cover a screen that a link has opened.
    .then(() => untilFocused(navigation))
    .then(checkRecommendOffer, () => {});

  const ends = [
    followHome(),
    onForeground(refreshWeatherAndBanners),
    onForeground(showNewInvitations),
    addListener('refresh_weather', refreshWeather).remove,
    addListener('refresh_banners', refreshBanners).remove,
  ];
  return () => ends.forEach((end) => end());
}

const SECOND_PRESS_MS = 2000;

function askBeforeLeaving() {
  const leave = leaveApp;
  if (!leave) return undefined;
  let pressedAt = 0;
  return onWindowBack(() => {
    const again = Date.now() - pressedAt <= SECOND_PRESS_MS;
    pressedAt = again ? 0 : Date.now();
    if (again) leave();
    else toast(textNow('press_exit_app'), 'center');
  });
}
