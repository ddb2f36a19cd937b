import { observer } from 'mobx-react-lite';
import { type ReactNode, useContext } from 'react';
import { View } from 'react-native';
import { isIOS } from '@/platform/device';
import { useStores } from '@/stores/useStores';
import { IsSheetCovered } from '../sheets/sheetAround';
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
      {hideActivityIndicator ? null : <LogoSpinner />}
    </LoaderWrapper>
  );
});

/**
 * For sheets that are screens. On iOS they lie above the app's own indicator; elsewhere that covers them, and a second
 * logo would turn beside the first one.
 */
export function SheetLoadingIndicator({ children }: { children: ReactNode }) {
  // A covered sheet has a logo already.
  const isCovered = useContext(IsSheetCovered);
  return isIOS ? <LoadingIndicator hideLoader={isCovered}>{children}</LoadingIndicator> : children;
}
