import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { useStackNavigation } from '@/navigation/useStackNavigation';
import { ErrorReportingService } from '@/platform/ErrorReportingService';
import { useReport } from '@/report-engine/useReport';
import { noticeDeleted } from '@/stores/noticeDeleted';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { SimpleLoader } from '@/ui/feedback/SimpleLoader';
import { LockIcon } from '@/ui/icons/icons';
import { ActionListItem } from '@/ui/lists/ActionListItem';
import { RoundBox } from '@/ui/lists/RoundBox';
import { GlobeIcon } from '../header/reportIcons';
import { OptionsScreen } from './OptionsScreen';

const styles = StyleSheet.create({ rows: { padding: 16 } });

/** Makes the current report public or private. */
export const ReportType = observer(function ReportType() {
  const { t } = useTranslation();
  const navigation = useStackNavigation();
  const { adaptiveSolutionColor, currentReport } = useCurrentSolution();
  const { changeReportVisibility } = useReport();
  const [isBusy, setIsBusy] = useState(false);
  const isPrivate = Boolean(currentReport.private_member);

  const change = async (isPublic: boolean) => {
    setIsBusy(true);
    try {
      await changeReportVisibility(currentReport, isPublic);
    } catch (error) {
      if (noticeDeleted(error)) navigation.getParent().goBack();
      else void ErrorReportingService.captureException(error, { reportId: currentReport.id });
    } finally {
      setIsBusy(false);
    }
  };

  return (
    <OptionsScreen title={t('reports.reportType.title')} onBack={navigation.goBack}>
      <View role="radiogroup" style={styles.rows}>
        <ActionListItem
          isSelected={!isPrivate}
          item={{
            title: t('reports.reportType.public-label'),
            helpText: t('reports.reportType.publicHint'),
            icon: <GlobeIcon fill={adaptiveSolutionColor} />,
            marginBottom: 16,
            onPress: () => void change(true),
          }}
          rightComponent={<RoundBox selected={!isPrivate} color={adaptiveSolutionColor} />}
        />
        <ActionListItem
          isSelected={isPrivate}
          item={{
            title: t('reports.reportType.private-label'),
            helpText: t('reports.reportType.privateHint'),
            icon: <LockIcon fill={adaptiveSolutionColor} />,
            onPress: () => void change(false),
          }}
          rightComponent={<RoundBox selected={isPrivate} color={adaptiveSolutionColor} />}
        />
      </View>
      {isBusy ? <SimpleLoader /> : null}
    </OptionsScreen>
  );
});
