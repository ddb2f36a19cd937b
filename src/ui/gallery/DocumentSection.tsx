import { useState } from 'react';
import { ChecklistService } from '@/api/ChecklistService';
import type { KavroDocValue } from '@/model/KavroDocValue';
import { AppButton } from '../AppButton';
import { KavroDoc } from '../kavro-doc/KavroDoc';
import { getPlaceholderKavroDoc } from '../kavro-doc/kavroDocs';
import { readKavroDocMessage } from '../kavro-doc/KavroDocPageMessage';
import { MediumFont } from '../theme/typography';
import { Example, Section } from './Section';

/** A document that is written in one view, saved, and read in another. */
export function DocumentSection() {
  const [draft, setDraft] = useState<KavroDocValue>();
  const [saved, setSaved] = useState<KavroDocValue>();
  const [start] = useState(() => getPlaceholderKavroDoc('Meeting notes'));

  const save = async () => {
    if (draft) setSaved({ ...draft, html: await ChecklistService.editorSerialize(draft.data) });
  };

  return (
    <Section title="Documents">
      <Example name="KavroDoc, edited">
        <KavroDoc
          value={start}
          editable
          placeholder="Write here"
          onMessage={(event) => {
            const message = readKavroDocMessage(event);
            if (message?.type === 'change') setDraft({ ...start, data: message.doc });
          }}
        />
        <AppButton title="Save the document" disabled={!draft} onPress={() => void save()} />
      </Example>
      {saved ? (
        <Example name="KavroDoc, read">
          <KavroDoc value={saved} />
          <MediumFont testID="saved-html">{saved.html}</MediumFont>
        </Example>
      ) : null}
    </Section>
  );
}
