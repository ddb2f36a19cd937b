import { observer } from 'mobx-react-lite';
import type { UserStatus } from '@/model/people/UserStatus';
import { useStores } from '@/stores/useStores';
import { makeStyles } from '@/ui/theme/makeStyles';
import { MediumFont, SmallFont } from '@/ui/theme/typography';
import { getStatusEndText } from './getStatusEndText';

const useStyles = makeStyles(({ colors }) => ({
  text: { flexShrink: 1, color: colors.texts.inputText },
  end: { flexShrink: 0, fontWeight: '400', color: colors.texts.mediumGray },
}));

/** The description of a status and its end, in a row. */
export const StatusText = observer(function StatusText({ status }: { status: UserStatus }) {
  const styles = useStyles();
  const { selectedLocale } = useStores().userPreferencesStore;
  return (
    <>
      <MediumFont numberOfLines={1} style={styles.text}>
        {status.status}
      </MediumFont>
      <SmallFont numberOfLines={1} style={styles.end}>
        {getStatusEndText(status, selectedLocale).trim()}
      </SmallFont>
    </>
  );
});
