import { type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { SearchInput } from '@/ui/SearchInput';
import { makeStyles } from '@/ui/theme/makeStyles';
import { useTheme } from '@/ui/theme/useTheme';

interface Props {
  query: string;
  setQuery: (query: string) => void;
  onCancelPress: () => void;
  placeholder?: string;
  searchWrapperStyle?: StyleProp<ViewStyle>;
  searchContainerStyle?: StyleProp<ViewStyle>;
  cancelButtonTextStyle?: StyleProp<TextStyle>;
}

const useStyles = makeStyles(({ colors }) => ({
  band: { marginBottom: 16, paddingVertical: 8, backgroundColor: colors.container.tab },
  wrapper: { paddingHorizontal: 16 },
}));

/** The search bar over a list. */
export function Search({
  query,
  setQuery,
  onCancelPress,
  placeholder,
  searchWrapperStyle,
  searchContainerStyle,
  cancelButtonTextStyle,
}: Props) {
  const { t } = useTranslation();
  const styles = useStyles();
  const { isLightTheme } = useTheme().currentTheme;
  return (
    <View style={[styles.band, searchWrapperStyle]}>
      <View testID="SearchWrapper" style={[styles.wrapper, searchContainerStyle]}>
        <SearchInput
          value={query}
          onInputChange={setQuery}
          placeholder={placeholder ?? t('search.placeholder')}
          isAutoFocus
          isCancelButton
          onCancelPress={onCancelPress}
          isInputTransparent={!isLightTheme}
          cancelButtonTextStyle={cancelButtonTextStyle}
        />
      </View>
    </View>
  );
}
