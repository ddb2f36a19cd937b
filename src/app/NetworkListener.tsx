import { useEffect, useState, type ReactNode } from 'react';
import { View } from 'react-native';
import { network } from '@/platform/network';
import { makeStyles } from '@/ui/theme/makeStyles';
import { NoNetwork } from './NoNetwork';

/** Renders the app, or the offline page while there is no network. */
export function NetworkListener({ children }: { children: ReactNode }) {
  const styles = useStyles();
  const [isOffline, setIsOffline] = useState(false);
  const [hasBeenOnline, setHasBeenOnline] = useState(false);

  useEffect(() => {
    let checks = 0;
    const check = () => {
      checks += 1;
      const number = checks;
      return network.isOffline().then(
        (answer) => {
          // The connection may have come back while an earlier check was failing.
          if (answer === undefined || number < checks) return;
          setIsOffline(answer);
          if (!answer) setHasBeenOnline(true);
        },
        () => {}, // Unknown: keep the previous state.
      );
    };
    void check();
    return network.onMayHaveChanged(() => void check());
  }, []);

  // Once in use, the app is only hidden while offline, not unmounted, so that unsaved input is not lost.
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
