/*
 * Holds one document value in state and gives it to both the viewer and the editor sheet. An edit
 * travels from the sheet through save, which asks the service for the HTML, and then back into
 * state, from where both components receive it. The viewer and the sheet mount only with an access
 * token, since saving needs the service.
 */
import { useState } from 'react';
import { ChecklistService } from '@/api/ChecklistService';
import type { KavroDocValue } from '@/model/fields/KavroDocValue';
import { AddPlusButton } from '../buttons/AddPlusButton';
import { KavroDoc } from '../kavro-doc/KavroDoc';
import { KavroDocEditorModal } from '../kavro-doc/KavroDocEditorModal';
import { getPlaceholderKavroDoc } from '../kavro-doc/kavroDocs';
import { useTheme } from '../theme/useTheme';
import { Example, Section, SignedInOnly } from './Section';

/** A document that is edited in the sheet, saved as in records, and shown below. */
export function DocumentSection() {
  const { colors } = useTheme().currentTheme;
  // Passing a function builds the placeholder once, on mount, and not again on each render.
  const [value, setValue] = useState<KavroDocValue>(() => getPlaceholderKavroDoc('Meeting notes'));
  const [isOpen, setIsOpen] = useState(false);
  // Closing, cancelling and submitting all end here. It touches visibility alone, because the
  // value changes through onChange.
  const close = () => setIsOpen(false);
  // The new HTML is written after the spread so that it replaces whatever html the edited value
  // carried. State is set only once the service has answered; until then the previous document
  // stays on view.
  const save = async (changed: KavroDocValue) =>
    setValue({ ...changed, html: await ChecklistService.editorSerialize(changed.data) });

  return (
    <Section title="Documents">
      <SignedInOnly>
        <Example name="KavroDoc">
          <KavroDoc value={value} />
        </Example>
        <Example name="Press to open" isRow>
          <AddPlusButton
            title="KavroDocEditorModal"
            primaryColor={colors.main.primary}
            handlePress={() => setIsOpen(true)}
          />
        </Example>
        <KavroDocEditorModal
          isVisible={isOpen}
          field={{ value, onChange: (changed) => void save(changed) }}
          fieldSlug=""
          modalTitle="Notes"
          handleClose={close}
          handleCancel={close}
          onSubmit={close}
        />
      </SignedInOnly>
    </Section>
  );
}
