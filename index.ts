// Sets up what the other modules count on, such as the loading of a screen's code.
import 'expo';
// Before any other module takes one of React Native's components.
import '#/platform/aria';
import '#/platform/textSize';
// Early, for it begins to open the store of the token.
import '#/platform/secure';
import '#/platform/GestureRoot';
// Phones evaluate other modules when they are first used. This one has to hear of the first home that somebody opens.
import '#/core/home/values';
import { LogBox } from 'react-native';
import { DeviceConfigActivity } from '#/app/DeviceConfigActivity';
import { appForCore } from '#/app/forCore';
import { Main } from '#/app/Main';
import { panelGlobals } from '#/app/panelGlobals';
import { allRoutes } from '#/app/routes';
import { loadGlyphs } from '#/app/start';
import { loadToken } from '#/core/account/session';
import { installApp } from '#/core/app';
import { registerRoutes } from '#/navigation/screens';
import { registerRoots } from '#/platform/launch';
import { keepSplash } from '#/platform/splash';

installApp(appForCore);
keepSplash();
// The first screen waits for both, and a phone takes its time for them. Meanwhile the rest is evaluated.
void loadToken();
void loadGlyphs();
LogBox.ignoreAllLogs();
registerRoutes(allRoutes);
registerRoots({ Main: () => Main, DeviceConfigActivity: () => DeviceConfigActivity });
Object.assign(globalThis, panelGlobals);
