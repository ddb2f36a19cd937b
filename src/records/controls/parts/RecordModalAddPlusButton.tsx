import { useTranslation } from '@/i18n/useTranslation';
import { Touchable } from '@/ui/buttons/Touchable';
import { PlusIcon } from '@/ui/icons/icons';
import { makeStyles } from '@/ui/theme/makeStyles';
import { useTheme } from '@/ui/theme/useTheme';

type Props = {
  testID?: string;
  /** What the button adds to, for its accessibility label. */
  label: string;
  /** Without it, the field's frame handles the press. */
  onPress?: () => void;
};

const useStyles = makeStyles(() => ({
  // In the same line as the field's title.
  button: { position: 'absolute', top: -24, right: 0, zIndex: 1 },
}));

/** The button that adds an entry to a field's value. */
export function RecordModalAddPlusButton({ testID, label, onPress }: Props) {
  const styles = useStyles();
  const { t } = useTranslation();
  const { colors } = useTheme().currentTheme;
  return (
    <Touchable
      testID={testID}
      accessibilityLabel={`${t('common.add')}: ${label}`}
      hitSlop={12}
      onPress={onPress}
      style={styles.button}
    >
      <PlusIcon size={20} fill={colors.icon.regentGray} />
    </Touchable>
  );
}
