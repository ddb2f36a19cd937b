/*
 * Sets the default rating with a rating view that takes the current settings, so that it follows
 * them. A rating goes from the view straight to `setValue`, and the clear button stores an empty
 * string.
 */
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { RatingView } from '@/cells/parts/RatingView';
import { useTranslation } from '@/i18n/useTranslation';
import { ClearButton } from '@/ui/pickers/ClearButton';
import { makeStyles } from '@/ui/theme/makeStyles';
import { DefaultEditor } from './DefaultEditor';
import { useCurrentSettings, useDefaultValue } from './useDefaultValue';

const useStyles = makeStyles(({ colors }) => ({
  box: {
    alignItems: 'center',
    padding: 16,
    borderRadius: 12,
    backgroundColor: colors.container.fieldBackground,
  },
}));

export const RatingFieldDefaults = observer(function RatingFieldDefaults() {
  const styles = useStyles();
  const { t } = useTranslation();
  // An empty string stands for no rating. The clear button depends on a truthy value, so neither
  // '' nor 0 brings it up.
  const [value, setValue] = useDefaultValue<number | string>('');
  return (
    <DefaultEditor label={t('field-types.rating.defaults.label')}>
      <View style={styles.box}>
        <RatingView inModal params={useCurrentSettings()} value={value} onChange={setValue} />
      </View>
      {value ? <ClearButton onPress={() => setValue('')} /> : null}
    </DefaultEditor>
  );
});
