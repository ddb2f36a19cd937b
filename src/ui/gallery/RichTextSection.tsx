/*
 * Shows the rich text input with the HTML that it reports printed as plain text below, so the
 * effect of an edit on the markup can be read directly.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { RichTextInput } from '../rich-text/RichTextInput';
import { SmallFont } from '../theme/typography';
import { Example, Section } from './Section';

/**
 * Contains bold text and a mention, which is a link with its own ID attributes.
 */
const initialHTML =
  '<div>Bring the <b>plans</b>, <a mention-id="m1" mention-application-id="a1" title="Ada Lovelace">@Ada Lovelace</a>.</div>';

export const RichTextSection = observer(function RichTextSection() {
  // Starts from the same constant as the input, so the printed HTML is filled before the first
  // edit. Edits flow one way: the input keeps receiving the constant.
  const [html, setHtml] = useState(initialHTML);
  return (
    <Section title="Rich text">
      <Example name="RichTextInput">
        <RichTextInput
          label="Notes"
          placeholder="Type something here..."
          testID="rich-text-input"
          initialHTML={initialHTML}
          onChange={setHtml}
        />
        <SmallFont testID="rich-text-html">{html}</SmallFont>
      </Example>
    </Section>
  );
});
