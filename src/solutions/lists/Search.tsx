import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { SearchInput } from '@/ui/inputs/SearchInput';
import { makeStyles } from '@/ui/theme/makeStyles';

interface Props {
  query: string;
  setQuery: (query: string) => void;
  onCancelPress: () => void;
  placeholder?: string;
}

const useStyles = makeStyles(({ colors }) => ({
  band: { marginBottom: 16, paddingVertical: 8, backgroundColor: colors.container.tab },
  wrapper: { paddingHorizontal: 16 },
}));

/** The search bar above a list. */
export function Search({ query, setQuery, onCancelPress, placeholder }: Props) {
  const { t } = useTranslation();
  const styles = useStyles();
  return (
    <View style={styles.band}>
      <View testID="SearchWrapper" style={styles.wrapper}>
        <SearchInput
          value={query}
          onInputChange={setQuery}
          placeholder={placeholder ?? t('search.placeholder')}
          isAutoFocus
          isCancelButton
          onCancelPress={onCancelPress}
        />
      </View>
    </View>
  );
}
