import { pageFrame } from './pageFrame.ts';

/** Replaces the captcha: sends the same messages, and one press solves it. */
export function captchaPage() {
  return pageFrame(
    'Are you human?',
    `<main class="card">
      <h1>Are you human?</h1>
      <p>This page stands in for the captcha service.</p>
      <button id="yes">Yes, I am</button>
      <button id="no" class="quiet">Cancel</button>
    </main>`,
    String.raw`
const post = (text) => (window.ReactNativeWebView || window.parent).postMessage(text, '*');
document.getElementById('yes').onclick = () => post('local-captcha-' + Date.now());
document.getElementById('no').onclick = () => post('cancel');
post('open');
`,
  );
}
