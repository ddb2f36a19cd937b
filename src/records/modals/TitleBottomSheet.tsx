/*
 * Offers a list of titles as radio buttons, with a row for no title in front. The component keeps
 * no selection of its own: the marked row follows from the value it is given, and a press reports
 * the new one to the caller and then closes the sheet. Closing it in another way saves nothing.
 */
import { observer } from 'mobx-react-lite';
import { ScrollView } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import type { ChoiceModel } from '@/model/fields/ChoiceModel';
import { HeaderDivider } from '@/ui/lists/dividers';
import { ChoiceRow } from '@/ui/sheets/ChoiceRow';
import { ModalHeader } from '@/ui/sheets/ModalHeader';
import { ModalWrapper } from '@/ui/sheets/ModalWrapper';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';

type Props = {
  isVisible: boolean;
  choices: readonly ChoiceModel[];
  value: string;
  onClose: () => void;
  onSave: (value: string) => void;
};

/** The titles that can precede a name, including none. */
export const TitleBottomSheet = observer(function TitleBottomSheet({
  isVisible,
  choices,
  value,
  onClose,
  onSave,
}: Props) {
  const { t } = useTranslation();
  const { adaptiveSolutionColor } = useAdaptiveSolutionColor();
  // A stored title may be missing from the choices. The row for none is then marked, so that one
  // row is still selected, but the stored title stays until a row is pressed.
  const isKnown = choices.some((choice) => choice.value === value);
  const rows = [{ label: t('field-types.full-name.bottom-sheet.none'), value: '' }, ...choices];
  return (
    <ModalWrapper isVisible={isVisible} onClose={onClose} isDefaultPaddings={false}>
      <ModalHeader
        hasTopBar
        title={t('field-types.full-name.bottom-sheet.title')}
        leftComponent="none"
        rightComponent="none"
      />
      <HeaderDivider />
      <ScrollView testID="titles-list" role="radiogroup">
        {rows.map((row) => (
          <ChoiceRow
            key={row.value}
            testID={`${row.label}-action-item`}
            title={row.label}
            isSelected={row.value === (isKnown ? value : '')}
            color={adaptiveSolutionColor}
            onPress={() => {
              // Pressing the marked row saves as well, which replaces an unlisted title with none.
              onSave(row.value);
              onClose();
            }}
          />
        ))}
      </ScrollView>
    </ModalWrapper>
  );
});
