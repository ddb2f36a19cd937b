import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { useIsViewOnly } from '@/stores/useWorkspacePermissions';
import { Touchable } from '@/ui/buttons/Touchable';
import { AddIcon } from '@/ui/icons/icons';
import { withAlpha } from '@/ui/theme/colors';
import { makeStyles } from '@/ui/theme/makeStyles';
import { useTheme } from '@/ui/theme/useTheme';
import { COLUMN_GAP } from './gridGeometry';

interface Props {
  onPress: () => void;
  isFullWidth: boolean;
  /** Whether there is no column before it. */
  isFirstElement: boolean;
}

const WIDE_BUTTON = 150;
const NARROW_BUTTON = 50;

const useStyles = makeStyles(({ colors, isLightTheme }) => ({
  button: { height: '100%' },
  divider: {
    position: 'absolute',
    left: -COLUMN_GAP / 2,
    top: '20%',
    width: 1,
    height: '60%',
    backgroundColor: withAlpha(isLightTheme ? colors.main.dark : colors.main.light, 0.12),
  },
  content: { height: '100%', justifyContent: 'center' },
}));

/** The button after the last column that adds a column. */
export const NewFieldButton = observer(function NewFieldButton({
  onPress,
  isFullWidth,
  isFirstElement,
}: Props) {
  const styles = useStyles();
  const { t } = useTranslation();
  const { colors } = useTheme().currentTheme;
  const isViewOnly = useIsViewOnly();
  // The button's name in the touch breadcrumbs of error reports.
  const touchLabel = { 'sentry-label': 'CreateRecordFieldButton' };
  return (
    <Touchable
      accessibilityLabel={t('accessibility.add-field')}
      disabled={isViewOnly}
      hitSlop={6}
      onPress={onPress}
      style={styles.button}
      {...touchLabel}
    >
      {isFirstElement || isViewOnly ? null : <View style={styles.divider} />}
      <View
        testID="grid-new-record-icon"
        style={[styles.content, { width: isFullWidth ? WIDE_BUTTON : NARROW_BUTTON }]}
      >
        {isViewOnly ? null : <AddIcon size={14} fill={colors.icon.darkGrey} />}
      </View>
    </Touchable>
  );
});
