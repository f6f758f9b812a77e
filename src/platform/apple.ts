import * as Apple from 'expo-apple-authentication';
import { Platform } from 'react-native';
import { randomId } from './randomId';

export type AppleProof = { appleId: string; identityToken: string; nonce: string };

export const hasAppleSignIn = Platform.OS === 'ios';

/** Apple's signed proof of who the user is. Undefined when the user declined or Apple refused. */
export async function authorizeApple(): Promise<AppleProof | undefined> {
  const nonce = randomId();
  const requestedScopes = [Apple.AppleAuthenticationScope.EMAIL, Apple.AppleAuthenticationScope.FULL_NAME];
  try {
    const { user, identityToken } = await Apple.signInAsync({ requestedScopes, nonce });
    const vouched = (await Apple.getCredentialStateAsync(user)) === Apple.AppleAuthenticationCredentialState.AUTHORIZED;
    return vouched && identityToken ? { appleId: user, identityToken, nonce } : undefined;
  } catch {
    return undefined;
  }
}
