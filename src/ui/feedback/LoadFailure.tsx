/*
 * Shows a translated error message above a button. The same `onRetry` goes to the button and to
 * `useRetryWhenConnected`, so it is not tied to a press alone, and the message is also handed to
 * `useAnnouncement`.
 */
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { AppButton } from '../buttons/AppButton';
import { makeStyles } from '../theme/makeStyles';
import { MediumFont } from '../theme/typography';
import { useAnnouncement } from './useAnnouncement';
import { useRetryWhenConnected } from './useRetryWhenConnected';

const useStyles = makeStyles(({ colors }) => ({
  block: { width: '100%', maxWidth: 375, alignSelf: 'center', gap: 20, padding: 16 },
  text: { textAlign: 'center', color: colors.texts.inputText },
}));

/** The error state of something that could not be loaded, with a retry button. */
export const LoadFailure = observer(function LoadFailure({ onRetry }: { onRetry: () => void }) {
  const { t } = useTranslation();
  const styles = useStyles();
  // `onRetry` can run more than once, so it must be repeatable. `lazyComponent`, for one, clears
  // its failure first, which unmounts this view until a load fails again.
  useRetryWhenConnected(onRetry);
  const message = t('progress.error-dialog-message');
  useAnnouncement(message);
  return (
    <View style={styles.block}>
      <MediumFont role="alert" style={styles.text}>
        {message}
      </MediumFont>
      <AppButton title={t('progress.error-dialog-try-again')} onPress={onRetry} />
    </View>
  );
});
