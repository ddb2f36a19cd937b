import { useState } from 'react';
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { Touchable } from '@/ui/buttons/Touchable';
import { useAnnouncement } from '@/ui/feedback/useAnnouncement';
import { useIsSlow } from '@/ui/hooks/useIsSlow';
import { makeStyles } from '@/ui/theme/makeStyles';
import { MediumFont } from '@/ui/theme/typography';

const UNUSUALLY_LONG = 8000;

const useStyles = makeStyles(() => ({
  notice: { alignItems: 'center', marginTop: 24, paddingHorizontal: 16, gap: 4 },
  text: { textAlign: 'center' },
  press: { justifyContent: 'center', minHeight: 44, paddingHorizontal: 16 },
  action: { fontWeight: '600', textDecorationLine: 'underline' },
}));

type Props = {
  color: string;
  /** Asks once more. What was asked before goes on, and its answer still counts. */
  onRetry: () => void;
};

/** Offers a way on when a page that only waits has waited for long; each retry gets the same time. */
export function SlowNotice({ onRetry, ...props }: Props) {
  const [attempt, setAttempt] = useState(0);
  const retry = () => {
    setAttempt(attempt + 1);
    onRetry();
  };
  return <Notice key={attempt} {...props} onRetry={retry} />;
}

function Notice({ color, onRetry }: Props) {
  const { t } = useTranslation();
  const styles = useStyles();
  const isSlow = useIsSlow(UNUSUALLY_LONG);
  useAnnouncement(isSlow ? t('progress.slow') : '');
  if (!isSlow) return null;
  return (
    <View role="status" style={styles.notice}>
      <MediumFont style={[styles.text, { color }]}>{t('progress.slow')}</MediumFont>
      <Touchable onPress={onRetry} style={styles.press}>
        <MediumFont style={[styles.action, { color }]}>{t('progress.error-dialog-try-again')}</MediumFont>
      </Touchable>
    </View>
  );
}
