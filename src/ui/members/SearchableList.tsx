import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { KeyboardScrollView } from '@/platform/KeyboardScrollView';
import { SearchInput } from '../inputs/SearchInput';
import { ThinDivider } from '../lists/dividers';
import { makeStyles } from '../theme/makeStyles';
import { useTheme } from '../theme/useTheme';

type Props = { search: string; onSearch: (text: string) => void; children: ReactNode };

const useStyles = makeStyles(() => ({
  search: { marginVertical: 8, marginHorizontal: 16 },
  list: { flex: 1 },
  content: { padding: 16 },
}));

/** The content of a sheet for finding and choosing people. */
export function SearchableList({ search, onSearch, children }: Props) {
  const styles = useStyles();
  const { t } = useTranslation();
  const { isLightTheme } = useTheme().currentTheme;
  return (
    <>
      <View style={styles.search}>
        <SearchInput
          value={search}
          onInputChange={onSearch}
          placeholder={t('common.search')}
          isInputTransparent={!isLightTheme}
        />
      </View>
      <ThinDivider />
      <KeyboardScrollView
        keyboardShouldPersistTaps="handled"
        style={styles.list}
        contentContainerStyle={styles.content}
      >
        {children}
      </KeyboardScrollView>
    </>
  );
}
