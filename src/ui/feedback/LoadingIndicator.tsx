import { NavigationContext, useIsFocused } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { type ReactNode, useContext } from 'react';
import { View } from 'react-native';
import { useStores } from '@/stores/useStores';
import { makeStyles } from '../theme/makeStyles';
import { LoaderWrapper } from './LoaderWrapper';
import { LogoSpinner } from './LogoSpinner';

type BusyProps = {
  isLoading?: boolean;
  hideLoader?: boolean;
  hideActivityIndicator?: boolean;
};

const useStyles = makeStyles(() => ({ fill: { flex: 1 }, overlay: { zIndex: 1000 } }));

/** Renders its children, under a loading overlay while the app or the caller loads. */
export function LoadingIndicator({ children, ...busy }: BusyProps & { children?: ReactNode }) {
  const styles = useStyles();
  return (
    <View style={styles.fill}>
      {children}
      <BusyOverlay {...busy} />
    </View>
  );
}

/** Observes the store separately, so that the children do not re-render when loading starts or ends. */
const BusyOverlay = observer(function BusyOverlay({
  isLoading = false,
  hideLoader,
  hideActivityIndicator,
}: BusyProps) {
  const styles = useStyles();
  const { appStore } = useStores();
  if (hideLoader || !(appStore.isLoading || isLoading)) return null;
  return (
    <LoaderWrapper testID="loading-indicator" style={styles.overlay}>
      {hideActivityIndicator ? null : <FrontSpinner />}
    </LoaderWrapper>
  );
});

/** The screen behind a sheet is covered as well, but a second logo would turn over the first one. */
function FrontSpinner() {
  return useContext(NavigationContext) ? <SpinnerOfScreen /> : <LogoSpinner />;
}

function SpinnerOfScreen() {
  return useIsFocused() ? <LogoSpinner /> : null;
}
