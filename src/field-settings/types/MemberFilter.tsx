import { observer } from 'mobx-react-lite';
import { Fragment } from 'react';
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import type { MemberFieldFilter } from '@/model/fields/FieldModel';
import { Comparisons } from '@/model/reports/Comparisons';
import { checkIsGroupedCondition, type FilterGroupModel } from '@/model/reports/filterTree';
import { Operator } from '@/model/reports/Operator';
import { ModalScreens } from '@/navigation/routes';
import { HIDDEN_INPUT_COMPARISONS } from '@/report-engine/filterConditions';
import { useStores } from '@/stores/useStores';
import { Touchable } from '@/ui/buttons/Touchable';
import { AddFilterIcon } from '@/ui/icons/icons';
import { useOpenSheet } from '@/ui/navigation/useOpenSheet';
import { makeStyles } from '@/ui/theme/makeStyles';
import { MediumFont, SmallFont } from '@/ui/theme/typography';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';
import { isEmpty } from '@/utils/isEmpty';
import { useSetting } from '../controls/useSetting';
import { describeMemberFilter } from './describeMemberFilter';

const MAX_CONDITIONS = 4;
const filteredSlugs = ['company_name', 'type', 'role', 'department', 'language', 'teams'];
const noFilter: MemberFieldFilter = { operator: Operator.And, fields: [] };
const firstCondition = { field: 'teams', comparison: Comparisons.is_contains, value: null };

const useStyles = makeStyles(({ colors }) => ({
  filter: { marginBottom: 24 },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', minHeight: 44 },
  title: { color: colors.texts.inputText },
  condition: { color: colors.texts.mediumGray },
  operator: { marginVertical: 2, fontWeight: '500', color: colors.texts.labelGray },
}));

/** Restricts which members can be chosen. */
export const MemberFilter = observer(function MemberFilter() {
  const styles = useStyles();
  const { t } = useTranslation();
  const { adaptiveSolutionColor: color } = useAdaptiveSolutionColor();
  const { applicationListStore, memberStore } = useStores();
  const openSheet = useOpenSheet();
  const [, setHasFilter] = useSetting('include_filter', false);
  const [stored, setFilter] = useSetting('field_filter', noFilter);
  const { operator, fields = [] } = stored ?? noFilter;
  const getMemberFields = () =>
    applicationListStore.getMembersApplication?.structure.filter(({ slug }) => filteredSlugs.includes(slug));
  const memberFields = getMemberFields();
  if (!memberFields) return null;

  const save = (edited: FilterGroupModel) => {
    const conditions = edited.conditions.flatMap((item) => {
      if (checkIsGroupedCondition(item)) return [];
      const { field, comparison, value } = item;
      const isComplete = HIDDEN_INPUT_COMPARISONS.includes(comparison) || !isEmpty(value);
      return isComplete ? [{ field, comparison, value }] : [];
    });
    setHasFilter(conditions.length > 0);
    setFilter({ operator: edited.operator, fields: conditions });
  };
  const edit = () =>
    openSheet(ModalScreens.filterModal, {
      title: t('user-field.create.member-filter'),
      headerLeftButton: 'back',
      headerRightButton: 'save',
      getFields: () => getMemberFields() ?? [],
      filterData: {
        operator,
        conditions: (fields.length > 0 ? fields : [firstCondition]) as FilterGroupModel['conditions'],
      },
      abilityToAddNewFilter: false,
      hasClearButton: true,
      maxCountFilters: MAX_CONDITIONS,
      shouldDisplayComparisons: true,
      onSubmit: save,
    });
  return (
    <View style={styles.filter}>
      <Touchable testID="member-filter" accessibilityRole="button" onPress={edit} style={styles.row}>
        <MediumFont style={styles.title}>{t('user-field.create.member-filter')}</MediumFont>
        <AddFilterIcon fill={color} />
      </Touchable>
      {describeMemberFilter({ fields }, memberFields, memberStore.teams).map((condition, index) => (
        <Fragment key={index}>
          {index > 0 ? <SmallFont style={styles.operator}>{operator.toUpperCase()}</SmallFont> : null}
          <SmallFont style={styles.condition}>{condition}</SmallFont>
        </Fragment>
      ))}
    </View>
  );
});
