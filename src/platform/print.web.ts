/** The HTML may contain what other members wrote, so its iframe is sandboxed without scripts. */
const SANDBOX = 'allow-same-origin allow-modals';

let lastFrame: HTMLIFrameElement | undefined;

export function print(html: string): Promise<void> {
  // In some browsers `print` returns before the dialog is closed, which still needs the iframe.
  lastFrame?.remove();
  const frame = document.createElement('iframe');
  lastFrame = frame;
  frame.setAttribute('sandbox', SANDBOX);
  frame.setAttribute('aria-hidden', 'true');
  frame.style.cssText = 'position: fixed; width: 0; height: 0; border: 0';
  frame.srcdoc = html;
  return new Promise((resolve) => {
    frame.addEventListener('load', () => {
      frame.contentWindow?.print();
      resolve();
    });
    document.body.append(frame);
  });
}
