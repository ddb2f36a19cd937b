/*
 * Shows a search field with a button that ends the search. The text lives in the parent: an edit
 * goes out through setSearch and returns as enteredValue, so the bar has no text of its own to
 * reset when it closes.
 */
import { LayoutAnimation, View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { Touchable } from '@/ui/buttons/Touchable';
import { SearchInput } from '@/ui/inputs/SearchInput';
import { makeStyles } from '@/ui/theme/makeStyles';
import { MediumFont } from '@/ui/theme/typography';

interface Props {
  enteredValue: string;
  setSearch: (text: string) => void;
  cancelSearch: () => void;
}

const useStyles = makeStyles(({ colors }) => ({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 16,
    paddingBottom: 12,
    gap: 12,
    backgroundColor: colors.container.header,
  },
  input: { flex: 1 },
  done: { color: colors.main.light },
}));

export function TemplateSearchBar({ enteredValue, setSearch, cancelSearch }: Props) {
  const { t } = useTranslation();
  const styles = useStyles();
  const close = () => {
    // Must come before cancelSearch: configureNext animates the next layout change, which is meant
    // to be the one that the parent's update causes. Called later, it could miss that change.
    LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);
    cancelSearch();
  };
  return (
    <View style={styles.bar}>
      <View style={styles.input}>
        <SearchInput
          value={enteredValue}
          onInputChange={setSearch}
          placeholder={t('solutions-add.find-template')}
          isAutoFocus
        />
      </View>
      <Touchable hitSlop={12} onPress={close}>
        <MediumFont style={styles.done}>{t('common.done')}</MediumFont>
      </Touchable>
    </View>
  );
}
