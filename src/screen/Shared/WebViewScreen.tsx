import { useRef, useState } from 'react';
import { Text } from 'react-native';
import { useOneAtATime } from '#/common/button/useOneAtATime';
import { savePicture } from '#/common/display/savePicture';
import { confirm } from '#/common/overlay/confirm';
import { WebPage } from '#/common/page/WebPage';
import { isWebAddress } from '#/core/format/check';
import { servicePage } from '#/core/request/client';
import { textNow, useText } from '#/locales/text';
import { goTo, type ParamsOf } from '#/navigation/goTo';
import { makeStyles } from '#/theme/theme';
import { isPictureAddress, siteOf } from './webAddress';

/** Runs in the page and posts the address of a picture that is held. A finger that scrolls holds nothing. */
const postHeldPicture = `(function () {
  if (window.tellsHeldPicture) return;
  window.tellsHeldPicture = true;
  var timer;
  function stop() { clearTimeout(timer); }
  function tell(picture) { stop(); window.ReactNativeWebView.postMessage(picture.src); }
  document.addEventListener('contextmenu', function (event) {
    if (event.target.tagName !== 'IMG') return;
    event.preventDefault();
    tell(event.target);
  });
  document.addEventListener('touchstart', function (event) {
    stop();
    if (event.target.tagName === 'IMG') timer = setTimeout(tell, 800, event.target);
  });
  ['touchend', 'touchcancel', 'scroll'].forEach(function (name) { document.addEventListener(name, stop, true); });
})(); true;`;

/** How long the user isn't asked again after a no, in ms. */
const REST_MS = 5000;

/** Any page can post addresses without end. It gets one question at a time, and after a no the user has time to leave. */
function useMessages() {
  const oneAtATime = useOneAtATime();
  const restsUntil = useRef(0);

  async function offerToSave(url: string) {
    const question = { title: textNow('download_image'), content: textNow('do_you_want_to_download_this_image'), okText: textNow('save') };
    if (await confirm(question)) void savePicture(url);
    else restsUntil.current = Date.now() + REST_MS;
  }

  return (message: string) => {
    if (message === 'scanCodeSuccess') goTo('Mine');
    else if (isPictureAddress(message) && Date.now() >= restsUntil.current) oneAtATime(() => offerToSave(message));
  };
}

export default function WebViewScreen({ params: { url, title } }: { params: ParamsOf<'WebViewScreen'> }) {
  const styles = useStyles();
  const t = useText();
  const onMessage = useMessages();
  const [moved, setMoved] = useState<{ url: string; address: string }>();
  if (!isWebAddress(url)) return <Text style={styles.hint}>{t('webview_tip')}</Text>;
  // A link chooses the title, too, so a page from elsewhere shows whose it is.
  const site = siteOf(moved?.url === url ? moved.address : url);
  return (
    <>
      {site === siteOf(servicePage('')) ? null : (
        <Text numberOfLines={1} ellipsizeMode="head" style={styles.site}>
          {site}
        </Text>
      )}
      <WebPage
        key={url}
        name={title || url}
        source={{ uri: url, headers: { 'Cache-Control': 'no-cache' } }}
        script={postHeldPicture}
        style={styles.page}
        onMessage={onMessage}
        onMoved={(address) => setMoved({ url, address })}
      />
    </>
  );
}

const useStyles = makeStyles((theme, size) => ({
  page: { flex: 1 },
  site: { paddingBottom: size(12), paddingHorizontal: size(28), textAlign: 'center', fontSize: size(22), color: theme.listTextSub },
  hint: { marginTop: size(20), paddingHorizontal: size(28), textAlign: 'center', fontSize: size(28), color: theme.hintTextColor },
}));
