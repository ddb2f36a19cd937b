/*
 * Lets the user pick members for a condition, or type a text if the comparison is not in
 * `idListComparisons`. The stored value becomes a list of ids, which the row resolves to members
 * and `useSelection` takes as its draft. Presses in the sheet change the draft, and `onChange`
 * receives it on "Done".
 */
import { observer } from 'mobx-react-lite';
import { asList, plainText } from '@/fields/readValue';
import { useTranslation } from '@/i18n/useTranslation';
import { allowsSeveral } from '@/model/fields/missingSettings';
import { Comparisons } from '@/model/reports/Comparisons';
import { useUserField } from '@/stores/useUserField';
import { useTheme } from '@/ui/theme/useTheme';
import { filterMap, toggleValue } from '@/utils/lists';
import { UserInputItem } from '../../choosers/UserInputItem';
import { UserInputModal } from '../../choosers/UserInputModal';
import { idListComparisons } from './idListComparisons';
import { TextInput } from './TextInput';
import { useSelection } from './useSelection';
import type { ValueInputProps } from './ValueInputProps';
import { ValueRow } from './ValueRow';

/** Members, or a text to compare their names with. */
export function UserInputNew(props: ValueInputProps) {
  return idListComparisons.includes(props.comparison) ? (
    <UserInputSelectInput {...props} />
  ) : (
    <TextInput {...props} />
  );
}

const UserInputSelectInput = observer(function UserInputSelectInput({
  field,
  comparison,
  value,
  onChange,
}: ValueInputProps) {
  const { t } = useTranslation();
  const { getMember } = useUserField();
  const { colors } = useTheme().currentTheme;
  const ids = asList(value).map(plainText);
  const { isVisible, selection, open, select, close, confirm } = useSelection(ids, onChange);
  // "Is exactly" means one member just where the field holds one; if it allows several, the exact
  // set may be larger. In the single case a press replaces the draft with `[id]`, so the value is
  // a list either way.
  const isSingleSelect = comparison === Comparisons.is_exactly && !allowsSeveral(field);
  // An id for which no member is found is missing from the row but stays in the draft: pressing
  // "Done" without a change hands it on again.
  const members = filterMap(ids, getMember);
  return (
    <>
      <ValueRow testID="assign-to-button" wraps placeholder={t('filter.select-assign-to')} onPress={open}>
        {members.length > 0
          ? members.map((member) => (
              <UserInputItem key={member.id} isPreview member={member} color={colors.texts.regular} />
            ))
          : undefined}
      </ValueRow>
      <UserInputModal
        isVisible={isVisible}
        onClose={close}
        onDonePress={confirm}
        selectedMemberIds={selection}
        selectMember={(id) => select(isSingleSelect ? [id] : toggleValue(selection, id))}
        fieldStructure={field}
        isSingleSelect={isSingleSelect}
        withCurrentUser
      />
    </>
  );
});
