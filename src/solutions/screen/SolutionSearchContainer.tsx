import { observer } from 'mobx-react-lite';
import { LayoutAnimation } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { useSolutionIdContext } from '@/stores/SolutionIdContext';
import { useStores } from '@/stores/useStores';
import { Touchable } from '@/ui/buttons/Touchable';
import { useIsTablet } from '@/ui/hooks/useIsTablet';
import { SearchIcon } from '@/ui/icons/icons';

/** Opens the search bar; on tablets, the button is in the report's own header. */
export const SolutionSearchContainer = observer(function SolutionSearchContainer({
  color,
}: {
  color: string;
}) {
  const { t } = useTranslation();
  const isTablet = useIsTablet();
  const { findRecordStore } = useStores();
  const { reportId } = useSolutionIdContext();
  if (isTablet) return null;
  return (
    <Touchable
      testID="solution-find-container"
      accessibilityLabel={t('common.search')}
      hitSlop={12}
      onPress={() => {
        findRecordStore.setIsFindOpened(reportId, true);
        LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);
      }}
    >
      <SearchIcon size={22} fill={color} />
    </Touchable>
  );
});
