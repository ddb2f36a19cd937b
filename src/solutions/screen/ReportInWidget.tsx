import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { LoadFailure } from '@/ui/feedback/LoadFailure';
import { SolutionReportView } from '@/ui/registers/solutionParts';
import { makeStyles } from '@/ui/theme/makeStyles';
import { MediumFont } from '@/ui/theme/typography';
import { useInitModule } from './useInitModule';

const useStyles = makeStyles(({ colors }) => ({
  notice: { flex: 1, justifyContent: 'center' },
  text: { padding: 24, textAlign: 'center', color: colors.texts.inputText },
}));

/** The records of a dashboard widget; if loading failed, a button to retry. */
export const ReportInWidget = observer(function ReportInWidget() {
  const { t } = useTranslation();
  const styles = useStyles();
  const { hasFailed, isGone, retry } = useInitModule();
  if (!hasFailed && !isGone) return <SolutionReportView />;
  return (
    <View style={styles.notice}>
      {isGone ? (
        <MediumFont style={styles.text}>{t('dashboard.widgets.invalid-widget')}</MediumFont>
      ) : (
        <LoadFailure onRetry={retry} />
      )}
    </View>
  );
});
