/*
 * Offers the groupings of memberGroupings in a sheet, in the order of membersFilters, and marks
 * the current one. A new grouping needs just an entry there to appear here.
 */
import { useTranslation } from '@/i18n/useTranslation';
import { ChoiceRow } from '@/ui/sheets/ChoiceRow';
import { ChoiceSheet } from '@/ui/sheets/ChoiceSheet';
import { useTheme } from '@/ui/theme/useTheme';
import { memberGroupings, type MembersFilter, membersFilters } from './memberGroupings';

type Props = {
  isVisible: boolean;
  currentFilter: MembersFilter;
  /**
   * Called for the current grouping as well; in the directory this puts its toggled sections back
   * to how they started.
   */
  onFilterChange: (filter: MembersFilter) => void;
  onClose: () => void;
};

/** Chooses the grouping of the directory. */
export function MembersFilterModal({ isVisible, currentFilter, onFilterChange, onClose }: Props) {
  const { t } = useTranslation();
  const { colors } = useTheme().currentTheme;
  return (
    <ChoiceSheet
      isVisible={isVisible}
      onClose={onClose}
      title={t('member-directory.display-by')}
      header={{ leftComponent: 'none', hasTopBar: true }}
      isFullHeight={false}
      tabletHeight="fit"
    >
      {membersFilters.map((filter) => (
        <ChoiceRow
          key={filter}
          testID={`members-filter-${filter}`}
          title={t(memberGroupings[filter].title)}
          isSelected={filter === currentFilter}
          color={colors.main.primary}
          onPress={() => {
            // The choice is applied first, then the sheet closes; there is no separate
            // confirmation.
            onFilterChange(filter);
            onClose();
          }}
        />
      ))}
    </ChoiceSheet>
  );
}
