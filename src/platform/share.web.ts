import { clipboard } from './clipboard';
import { toasts } from './toasts';

/**
 * Opens the system's share sheet with a text; in a browser without one the text is copied.
 *
 * @param copiedNotice says so
 */
export async function share(message: string, copiedNotice: string): Promise<void> {
  if (!navigator.share) {
    // Where the browser does not allow copying, the notice still shows the text.
    const isCopied = await clipboard.setText(message).then(
      () => true,
      () => false,
    );
    toasts.show({ title: isCopied ? copiedNotice : '🔗', body: message });
    return;
  }
  try {
    await navigator.share({ text: message });
  } catch (error) {
    const isLeftByMember = error instanceof DOMException && error.name === 'AbortError';
    if (!isLeftByMember) throw error;
  }
}
