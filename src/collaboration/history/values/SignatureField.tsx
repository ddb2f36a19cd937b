/*
 * Draws the signature before and after the change, each in one box that holds the image and then
 * the typed text.
 */
import { Signature } from '@/cells/parts/Signature';
import { textMember } from '@/fields/readValue';
import type { HistoryValueProps } from './HistoryValueProps';
import { TwoSides } from './TwoSides';
import { ValueContainer } from './ValueBlock';

/** Shows both parts of a signature that was drawn and typed. */
export function SignatureField(props: HistoryValueProps) {
  return (
    <TwoSides
      {...props}
      renderSide={(value, isPrevious) => {
        // A side with neither part gets no box. If it has both, each goes to a `Signature` of its
        // own.
        const [image, text] = [textMember(value, 'image_base64'), textMember(value, 'text')];
        return image || text ? (
          <ValueContainer isPrevious={isPrevious}>
            {image ? <Signature hasGround={false} signature={{ image_base64: image }} /> : null}
            {text ? <Signature hasGround={false} signature={{ text }} /> : null}
          </ValueContainer>
        ) : null;
      }}
    />
  );
}
