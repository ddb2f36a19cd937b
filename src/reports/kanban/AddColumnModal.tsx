import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import type { ChoiceModel } from '@/model/fields/ChoiceModel';
import type { FieldModel } from '@/model/fields/FieldModel';
import { FieldType } from '@/model/fields/FieldType';
import { hasLabel } from '@/model/fields/newChoice';
import { lazyComponent } from '@/ui/feedback/lazyComponent';
import { useDraft } from '@/ui/hooks/useDraft';
import { ThinDivider } from '@/ui/lists/dividers';
import { FormSheetModal } from '@/ui/sheets/FormSheetModal';
import { ModalHeader } from '@/ui/sheets/ModalHeader';
import { IsSheetCovered } from '@/ui/sheets/sheetAround';
import { makeStyles } from '@/ui/theme/makeStyles';
import { MediumFont } from '@/ui/theme/typography';

interface Props {
  field: FieldModel;
  isVisible: boolean;
  isSaving: boolean;
  onClose: () => void;
  onSubmit: (opened: readonly ChoiceModel[], choices: readonly ChoiceModel[]) => Promise<void>;
}

const useStyles = makeStyles(({ colors }) => ({
  choices: { flex: 1, paddingHorizontal: 16 },
  edit: { color: colors.texts.labelGray, opacity: 0.5 },
}));

/** Dragging takes a large library, which the board should not wait for. */
const SelectChoices = lazyComponent(async () => (await import('@/ui/choices/SelectChoices')).SelectChoices);

/** The sheet with the choices of a board's column field: each is a column. */
export function AddColumnModal({ isVisible, isSaving, onClose, ...props }: Props) {
  return (
    <IsSheetCovered value={isSaving}>
      <FormSheetModal testID="status-field-edit-modal" isVisible={isVisible} onClose={onClose}>
        <Content {...props} onClose={onClose} />
      </FormSheetModal>
    </IsSheetCovered>
  );
}

/** Starts anew each time the sheet opens. */
const Content = observer(function Content({
  field,
  onClose,
  onSubmit,
}: Omit<Props, 'isSaving' | 'isVisible'>) {
  const styles = useStyles();
  const { t } = useTranslation();
  const [choices, setChoices, opened] = useDraft<readonly ChoiceModel[]>(
    'columns',
    () => field.params.choices ?? [],
  );
  const isStatus = field.field_type === FieldType.statusfield;
  const count = choices.length;
  return (
    <>
      <ModalHeader
        title={t('kanban-column.modals.add-a-column')}
        titleTextTransform="none"
        onCancel={onClose}
        rightComponent="done"
        isActiveRightComponent={choices.every(hasLabel)}
        rightComponentAction={() => void onSubmit(opened, choices)}
      />
      <ThinDivider />
      <View style={styles.choices}>
        <SelectChoices
          removeEmptyChoice
          title={t(`kanban-column.modals.${isStatus ? 'statuses' : 'choices'}`, { count })}
          buttonText={t(`kanban-column.modals.${isStatus ? 'add-new-status' : 'add-new-choice'}`)}
          HeaderActionItemComponent={
            isStatus ? (
              <MediumFont aria-disabled style={styles.edit}>
                {t('single-select.create.edit')}
              </MediumFont>
            ) : undefined
          }
          choices={choices}
          displayFormat={field.params.display_format}
          setChoices={setChoices}
        />
      </View>
    </>
  );
});
