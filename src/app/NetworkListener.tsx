import { useEffect, useState, type ReactNode } from 'react';
import { View } from 'react-native';
import { network } from '@/platform/network';
import { makeStyles } from '@/ui/theme/makeStyles';
import { NoNetwork } from './NoNetwork';

/** Draws the app, or the no-network page in its place while the device is offline. */
export function NetworkListener({ children }: { children: ReactNode }) {
  const styles = useStyles();
  const [isOffline, setIsOffline] = useState(false);
  const [hasBeenOnline, setHasBeenOnline] = useState(false);

  useEffect(() => {
    const check = () =>
      network.isOffline().then(
        (answer) => {
          if (answer === undefined) return;
          setIsOffline(answer);
          if (!answer) setHasBeenOnline(true);
        },
        () => {}, // Not known: what was last known stays.
      );
    void check();
    return network.onMayHaveChanged(() => void check());
  }, []);

  // An app that was in use is only hidden: what the member had not saved yet must be there again afterwards.
  const isDrawn = !isOffline || hasBeenOnline;
  return (
    <>
      {isDrawn ? <View style={[styles.container, isOffline && styles.hidden]}>{children}</View> : null}
      {isOffline ? <NoNetwork /> : null}
    </>
  );
}

const useStyles = makeStyles(({ colors }) => ({
  container: { flex: 1, backgroundColor: colors.materialColorPalette.colorBackground },
  hidden: { display: 'none' },
}));
