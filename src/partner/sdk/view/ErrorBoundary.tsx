import { Component, type ErrorInfo, type ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Press } from '#/common/button/Press';
import { useText } from '#/locales/text';
import { NativeModule } from '../../loader/native';
import { platform, scaleSize, scaleText } from '../screen';
import { LinearGradientButton } from './buttons';
import { EmptyPicture } from './EmptyPicture';

/** Once anything below it has failed to render, it shows a way out of the panel for the rest of its life. */
export class ErrorBoundary extends Component<{ children: ReactNode }, { failed: boolean }> {
  state = { failed: false };

  static getDerivedStateFromError = () => ({ failed: true });

  componentDidCatch(error: unknown, { componentStack }: ErrorInfo) {
    console.error(error, componentStack, 'componentDidCatch');
  }

  render() {
    return this.state.failed ? <Fallback /> : this.props.children;
  }
}

const isCompact = platform === 2;
const exit = () => NativeModule.exitDetail?.();

function Fallback() {
  const t = useText();
  return (
    <View style={styles.page}>
      <EmptyPicture kind="data" style={isCompact ? styles.smallPicture : styles.picture} />
      <Text style={[styles.message, isCompact ? styles.smallText : styles.largeText]}>{t('retryLater')}</Text>
      {isCompact ? (
        <LinearGradientButton {...smallButton} startColor="#2E2E34" endColor="#393B41" text={t('back')} onPress={exit} />
      ) : (
        <Press style={styles.button} onPress={exit}>
          <Text style={styles.buttonText}>{t('back')}</Text>
        </Press>
      )}
    </View>
  );
}

const smallButton = { width: scaleSize(80), height: scaleSize(22), borderRadius: scaleSize(11) };
const centred = { alignItems: 'center', justifyContent: 'center' } as const;

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#141415', ...centred },
  picture: { width: scaleSize(150), height: scaleSize(150), marginBottom: scaleSize(30) },
  smallPicture: { width: scaleSize(100), height: scaleSize(100), marginBottom: scaleSize(5) },
  message: { color: '#666', zIndex: 1 },
  largeText: { fontSize: scaleText(20), top: -scaleSize(20) },
  smallText: { fontSize: scaleText(9), marginBottom: scaleSize(10) },
  button: { width: scaleSize(200), height: scaleSize(50), borderRadius: scaleSize(25), backgroundColor: '#333', ...centred },
  buttonText: { color: '#fff', fontSize: scaleText(20), lineHeight: scaleText(22) },
});
