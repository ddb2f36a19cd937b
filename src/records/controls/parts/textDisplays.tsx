import { useTranslation } from '@/i18n/useTranslation';
import { useFontScale } from '@/ui/hooks/useFontScale';
import { makeStyles } from '@/ui/theme/makeStyles';
import { MediumFont } from '@/ui/theme/typography';

const useStyles = makeStyles(({ colors }) => ({
  text: { flexShrink: 1, fontWeight: '400', lineHeight: 24 },
  empty: { color: colors.texts.labelGray, opacity: 0.75 },
}));

type Props = { value: string; placeholder?: string; testID?: string; numberOfLines?: number };

/** A text value, or the greyed-out placeholder when it is empty. */
export function TextDisplay({ value, placeholder, testID = 'control-text-input', numberOfLines }: Props) {
  const styles = useStyles();
  const { t } = useTranslation();
  return (
    <MediumFont testID={testID} numberOfLines={numberOfLines} style={[styles.text, !value && styles.empty]}>
      {value || placeholder || t('record.placeholders.none')}
    </MediumFont>
  );
}

/** An address: one line, and more where large system text would leave little of it. */
export function TextFieldsDisplay({ value }: Pick<Props, 'value'>) {
  return <TextDisplay value={value} numberOfLines={Math.ceil(useFontScale())} />;
}
