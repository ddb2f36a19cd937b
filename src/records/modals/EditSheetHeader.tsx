/*
 * Draws the bar and divider on top of an edit modal. The given props are spread after the
 * defaults, so a caller can replace the left side, as the phone editor does with "cancel", while
 * the right side stays "done".
 */
import type { ComponentProps } from 'react';
import { HeaderDivider } from '@/ui/lists/dividers';
import { ModalHeader } from '@/ui/sheets/ModalHeader';

type Props = { title: string; onDone: () => void } & Pick<
  ComponentProps<typeof ModalHeader>,
  'isActiveRightComponent' | 'leftComponent' | 'onCancel' | 'titleTextTransform'
>;

/** The header of an edit modal: the field's name, and "Done". */
export function EditSheetHeader({ title, onDone, ...props }: Props) {
  return (
    <>
      <ModalHeader
        hasTopBar
        title={title}
        leftComponent="title"
        titleTextTransform="none"
        rightComponent="done"
        rightComponentAction={onDone}
        {...props}
      />
      <HeaderDivider />
    </>
  );
}
