import { observer } from 'mobx-react-lite';
import { useWindowDimensions, View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { useStores } from '@/stores/useStores';
import { LoadingSpinner } from '@/ui/feedback/LoadingSpinner';
import { useAnnouncement } from '@/ui/feedback/useAnnouncement';
import { Illustration } from '@/ui/icons/illustrations';
import { makeStyles } from '@/ui/theme/makeStyles';
import { MediumBoldFont, SmallFont } from '@/ui/theme/typography';

const useStyles = makeStyles(({ colors }) => ({
  body: { alignItems: 'center', justifyContent: 'center', gap: 8, paddingHorizontal: 32 },
  description: { textAlign: 'center', color: colors.texts.gray },
}));

/** The empty state of a search or a filter. Until the members have loaded, filters by them match nothing. */
export const NoRecordsFound = observer(function NoRecordsFound() {
  const styles = useStyles();
  const { t } = useTranslation();
  const { findRecordStore, memberStore } = useStores();
  const areMembersKnown = memberStore.members.length > 0;
  const { isScreenMode, reportId } = useCurrentSolution();
  const { width, height } = useWindowDimensions();
  const title = t('find.no-records.title');
  useAnnouncement(areMembersKnown ? title : '');
  const body = [styles.body, isScreenMode ? { minHeight: height / 2, width } : { flex: 1 }];
  if (!areMembersKnown) {
    return (
      <View style={body}>
        <LoadingSpinner />
      </View>
    );
  }
  return (
    <View role="status" style={body}>
      <Illustration sign="search" size={Math.min(width / 2, height / 5)} />
      <MediumBoldFont>{title}</MediumBoldFont>
      {findRecordStore.getFindQuery(reportId) ? (
        <SmallFont style={styles.description}>{t('find.no-records.description')}</SmallFont>
      ) : null}
    </View>
  );
});
