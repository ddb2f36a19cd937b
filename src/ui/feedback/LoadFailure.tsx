import { observer } from 'mobx-react-lite';
import { useEffect, useRef } from 'react';
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { network } from '@/platform/network';
import { useStores } from '@/stores/useStores';
import { useLatest } from '@/utils/useLatest';
import { AppButton } from '../buttons/AppButton';
import { makeStyles } from '../theme/makeStyles';
import { MediumFont } from '../theme/typography';

const useStyles = makeStyles(({ colors }) => ({
  block: { width: '100%', maxWidth: 375, alignSelf: 'center', gap: 20, padding: 16 },
  text: { textAlign: 'center', color: colors.texts.inputText },
}));

/** Retries automatically when the network or the WebSocket has reconnected. */
function useRetryWhenConnected(onRetry: () => void) {
  const { reUDID: connection } = useStores().userPreferencesStore;
  const failedOn = useRef(connection);
  const retry = useLatest(onRetry);

  useEffect(() => {
    if (failedOn.current === connection) return;
    failedOn.current = connection;
    retry.current();
  }, [connection, retry]);

  useEffect(() => {
    let wasOffline = false;
    const check = async () => {
      const isOffline = await network.isOffline().catch(() => undefined);
      if (wasOffline && isOffline === false) retry.current();
      wasOffline = isOffline ?? wasOffline;
    };
    void check();
    return network.onMayHaveChanged(() => void check());
  }, [retry]);
}

type Props = {
  onRetry: () => void;
  /** For backgrounds that do not follow the theme. */
  textColor?: string;
};

/** The error state of something that could not be loaded, with a retry button. */
export const LoadFailure = observer(function LoadFailure({ onRetry, textColor }: Props) {
  const { t } = useTranslation();
  const styles = useStyles();
  useRetryWhenConnected(onRetry);
  return (
    <View style={styles.block}>
      <MediumFont style={[styles.text, textColor ? { color: textColor } : undefined]}>
        {t('progress.error-dialog-message')}
      </MediumFont>
      <AppButton title={t('progress.error-dialog-try-again')} onPress={onRetry} />
    </View>
  );
});
