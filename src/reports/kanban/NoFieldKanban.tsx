import { useWindowDimensions, View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { Illustration } from '@/ui/icons/illustrations';
import { FontSize } from '@/ui/theme/FontSize';
import { makeStyles } from '@/ui/theme/makeStyles';
import { Typography } from '@/ui/theme/typography';
import { useTheme } from '@/ui/theme/useTheme';

const useStyles = makeStyles(() => ({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 12, paddingHorizontal: 32 },
}));

/** Shown when no field can divide the board into columns. */
export function NoFieldKanban() {
  const styles = useStyles();
  const { t } = useTranslation();
  const { colors } = useTheme().currentTheme;
  const { height } = useWindowDimensions();
  return (
    <View testID="no-field-kanban" style={[styles.page, { minHeight: height / 2 }]}>
      <Illustration sign="template" />
      <Typography fontSize={FontSize.L} fontWeight={500} textAlign="center" color={colors.texts.regular}>
        {t('solutions.message.emptyKanbanTitle')}
      </Typography>
      <Typography fontSize={FontSize.M} textAlign="center" color={colors.texts.gray}>
        {t('solutions.message.emptyKanbanDescription')}
      </Typography>
    </View>
  );
}
