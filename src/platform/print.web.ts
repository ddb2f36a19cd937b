/** What is printed may have been written by other members: its frame runs no scripts. */
const SANDBOX = 'allow-same-origin allow-modals';

let lastFrame: HTMLIFrameElement | undefined;

export function print(html: string): Promise<void> {
  // Some browsers go on while their dialog is open, and need the frame for as long.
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
