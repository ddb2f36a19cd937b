import { expect, test } from './fixtures';

test('a text takes formats and mentions, and nothing in it runs', async ({ page, platform }) => {
  await page.goto(`${platform.url}/gallery`);
  const frame = page.getByTestId('rich-text-input').locator('iframe');
  const editor = frame.contentFrame().getByRole('textbox');
  const html = page.getByTestId('rich-text-html');
  const mention = '<a mention-id="m1" mention-application-id="a1" title="Ada Lovelace">@Ada Lovelace</a>';

  await editor.click();
  await editor.press('End');
  await page.keyboard.type(' Now');
  await page.keyboard.press('Shift+Control+ArrowLeft');
  await page.getByTestId('rich-text-italic').click();
  await page.getByTestId('rich-text-heading2').click();
  await expect(html).toHaveText(`<h2>Bring the <b>plans</b>, ${mention}. <i>Now</i></h2>`);
  await expect(page.getByTestId('rich-text-italic')).toHaveAttribute('aria-pressed', 'true');

  await editor.press('End');
  await page.keyboard.type(' @');
  await expect(page.getByTestId('mention-list-modal')).toBeVisible();
  // The gallery knows no members: this is what the picker sends for one.
  const value = { mentionId: 't1', applicationId: 'a1', title: '<img src=x onerror=alert(1)>' };
  await frame.evaluate(
    (element: HTMLIFrameElement, message) => element.contentWindow?.postMessage(message, '*'),
    JSON.stringify({ type: 'ACTION', name: 'mention', value }),
  );
  await expect(html).toContainText('mention-id="t1"');
  await expect(html).toContainText('>@&lt;img src=x onerror=alert(1)&gt;</a>');
});
