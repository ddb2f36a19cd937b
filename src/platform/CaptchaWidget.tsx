/*
 * Runs an invisible hCaptcha in a transparent web view and hands its outcome to `onMessage` as
 * text. The page loads the library, which calls `start`; the callbacks post a word or the token,
 * and the web view passes that on unchanged.
 */
import { WebView } from 'react-native-webview';
import type { CaptchaWidgetProps } from './CaptchaWidget.types';
import { Modal } from './Modal';

/**
 * `say` and `start` must be defined before the library's script tag, which refers to both by name.
 * `JSON.stringify` turns the key into a quoted script literal.
 */
const page = (siteKey: string) => `<!doctype html>
<meta name="viewport" content="width=device-width, initial-scale=1">
<style>body { margin: 0; background: transparent }</style>
<div id="captcha"></div>
<script>
  const say = (text) => window.ReactNativeWebView.postMessage(text);
  function start() {
    const widget = hcaptcha.render('captcha', {
      sitekey: ${JSON.stringify(siteKey)},
      size: 'invisible',
      callback: say,
      'open-callback': () => say('open'),
      'close-callback': () => say('cancel'),
      'expired-callback': () => say('expired'),
      'chalexpired-callback': () => say('expired'),
      'error-callback': () => say('error'),
    });
    hcaptcha.execute(widget);
  }
</script>
<script src="https://js.hcaptcha.com/1/api.js?render=explicit&onload=start" onerror="say('error')" async defer></script>`;

/** Runs the captcha while mounted. It is invisible to most members; some get a challenge. */
export function CaptchaWidget({ siteKey, onMessage }: CaptchaWidgetProps) {
  // Nothing here closes the modal after an outcome; it stays until the caller unmounts it.
  return (
    <Modal transparent visible animationType="none" onRequestClose={() => onMessage('cancel')}>
      <WebView
        // The captcha only runs on pages that have a URL.
        source={{ html: page(siteKey), baseUrl: 'https://hcaptcha.com' }}
        originWhitelist={['*']}
        onMessage={(event) => onMessage(event.nativeEvent.data)}
        onError={() => onMessage('error')}
        style={{ flex: 1, backgroundColor: 'transparent' }}
      />
    </Modal>
  );
}
