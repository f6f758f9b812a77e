import { useIsFocused, useNavigation, useRoute, type NavigationState } from '@react-navigation/native';
import { use, useEffect, useEffectEvent, useState, type ReactNode } from 'react';
import { ScreenContext } from '#/common/overlay/screens';
import { closeDialogsOf } from '#/common/overlay/show';
import { useDevice, useIsDeleted } from '#/core/home/useDevice';
import { Notice } from './Notice';
import { useLeave } from './useLeave';

/** A screen that has deleted its device closes by itself within this time. */
const OWN_CLOSE_MS = 500;

type Props = { deviceId: string; hasHeader: boolean; children: ReactNode };

/** The screen of a device, until that is deleted elsewhere. Of several screens the first then says so, and those above it close. */
export function UnlessDeleted({ deviceId, hasHeader, children }: Props) {
  const isDeleted = useIsDeleted(deviceId);
  const { name } = useDevice(deviceId);
  const [lastName, setLastName] = useState(name);
  if (name && name !== lastName) setLastName(name);
  const isOnTop = useIsFocused();
  const navigation = useNavigation();
  const { key } = useRoute();
  const leave = useLeave();
  const screen = use(ScreenContext);
  const [showsNotice, setShowsNotice] = useState(false);
  if (showsNotice && !isDeleted) setShowsNotice(false);

  const end = useEffectEvent(() => {
    const { routes } = navigation.getState() as NavigationState;
    const below = routes[routes.findIndex((route) => route.key === key) - 1]?.params as { deviceId?: unknown } | undefined;
    if (below?.deviceId === deviceId) leave();
    else setShowsNotice(true);
  });
  useEffect(() => {
    if (isDeleted) closeDialogsOf(screen);
  }, [isDeleted, screen]);
  useEffect(() => {
    if (!isDeleted || !isOnTop) return undefined;
    const timer = setTimeout(end, OWN_CLOSE_MS);
    return () => clearTimeout(timer);
  }, [isDeleted, isOnTop]);

  return showsNotice ? <Notice says="device_deleted" title={lastName} hasHeader={hasHeader} /> : children;
}
