import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import type { ReportView } from '@/model/reports/ReportView';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { useStores } from '@/stores/useStores';
import { Illustration, type IllustrationSign } from '@/ui/icons/illustrations';
import { FontSize } from '@/ui/theme/FontSize';
import { makeStyles } from '@/ui/theme/makeStyles';
import { Typography } from '@/ui/theme/typography';
import { useTheme } from '@/ui/theme/useTheme';
import { getViewName } from '../header/getViewName';

const illustrations: Readonly<Record<ReportView, IllustrationSign>> = {
  grid: 'template',
  kanban: 'template',
  card: 'people',
  calendar: 'bell',
  timeline: 'bell',
  map: 'search',
  chart: 'chart',
  dashboard: 'chart',
  form: 'check',
};

const useStyles = makeStyles(() => ({
  body: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 28,
    paddingHorizontal: 32,
    paddingBottom: 100,
  },
}));

/** The placeholder of a view kind that this client does not support. */
export const UnavailableReportsView = observer(function UnavailableReportsView() {
  const styles = useStyles();
  const { t } = useTranslation();
  const { colors } = useTheme().currentTheme;
  const view = useStores().reportStore.getReportView(useCurrentSolution().reportId);
  return (
    <View testID="unavailable-view" style={styles.body}>
      <Illustration sign={illustrations[view] ?? 'template'} />
      <Typography fontSize={FontSize.L} fontWeight={500} textAlign="center" color={colors.texts.inputText}>
        {t('reports.unavailable-kind', { $kind: getViewName(view, t) })}
      </Typography>
    </View>
  );
});
