import { observer } from 'mobx-react-lite';
import { LayoutAnimation } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { useSolutionIdContext } from '@/stores/SolutionIdContext';
import { useStores } from '@/stores/useStores';
import { Touchable } from '@/ui/buttons/Touchable';
import { SearchIcon } from '@/ui/icons/icons';
import { useTheme } from '@/ui/theme/useTheme';
import { useCloseFind } from '../header/useCloseFind';

/** Opens and closes the search bar of a widget's records. */
export const SearchButton = observer(function SearchButton() {
  const { t } = useTranslation();
  const { colors } = useTheme().currentTheme;
  const { findRecordStore } = useStores();
  const { reportId } = useSolutionIdContext();
  const isOpened = findRecordStore.getIsFindOpened(reportId);
  const close = useCloseFind();
  const open = () => {
    LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);
    findRecordStore.setIsFindOpened(reportId, true);
  };
  return (
    <Touchable
      testID="search-button"
      accessibilityLabel={t('common.search')}
      aria-expanded={isOpened}
      hitSlop={{ left: 10, right: 7, top: 10, bottom: 10 }}
      onPress={isOpened ? close : open}
    >
      <SearchIcon size={20} fill={colors.icon.darkGrey} />
    </Touchable>
  );
});
