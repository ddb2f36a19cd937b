/*
 * Sets the text of a status and the words for its end beside each other, each cut to one line. The
 * end comes from getStatusEndText, which takes its date and time patterns from the selected
 * locale.
 */
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import type { UserStatus } from '@/model/people/UserStatus';
import { useStores } from '@/stores/useStores';
import { makeStyles } from '@/ui/theme/makeStyles';
import { MediumFont, SmallFont } from '@/ui/theme/typography';
import { getStatusEndText } from './getStatusEndText';

/**
 * The gap of 8 keeps the two texts apart, so the space that getStatusEndText puts in front, as in
 * " - until 02:30 PM", is trimmed off.
 */
const useStyles = makeStyles(({ colors }) => ({
  // The end goes below a status that leaves it no room.
  texts: {
    flexShrink: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: 8,
    paddingVertical: 4,
  },
  text: { color: colors.texts.inputText },
  end: { fontWeight: '400', color: colors.texts.mediumGray },
}));

/** The description of a status and its end. */
export const StatusText = observer(function StatusText({ status }: { status: UserStatus }) {
  const styles = useStyles();
  const { selectedLocale } = useStores().userPreferencesStore;
  return (
    <View style={styles.texts}>
      <MediumFont numberOfLines={1} style={styles.text}>
        {status.status}
      </MediumFont>
      <SmallFont numberOfLines={1} style={styles.end}>
        {getStatusEndText(status, selectedLocale).trim()}
      </SmallFont>
    </View>
  );
});
