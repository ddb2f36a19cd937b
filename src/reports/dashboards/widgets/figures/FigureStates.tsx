import type { ReactNode } from 'react';
import { View } from 'react-native';
import { makeStyles } from '@/ui/theme/makeStyles';
import { InvalidWidget } from '../../InvalidWidget';
import { WidgetFailure } from '../../WidgetFailure';
import type { Figure } from './useFigure';

interface Props {
  figure: Figure;
  /** The height of what `children` renders. */
  height: number;
  isBackgroundDark?: boolean;
  children: (value: NonNullable<Figure['value']>) => ReactNode;
}

const useStyles = makeStyles(() => ({
  block: { flexGrow: 1, justifyContent: 'center' },
  outdated: { opacity: 0.35 },
  // Visible on any card, whatever its colour.
  placeholder: { borderRadius: 6, backgroundColor: '#8080991C' },
}));

/** Renders a calculated number once it is known, and until then why it is not. */
export function FigureStates({ figure, height, isBackgroundDark = false, children }: Props) {
  const styles = useStyles();
  const { value, isOutdated, hasFailed, isInvalid, retry } = figure;
  if (hasFailed) return <WidgetFailure onRetry={retry} isBackgroundDark={isBackgroundDark} />;
  if (isInvalid) return <InvalidWidget isBackgroundDark={isBackgroundDark} />;
  return (
    <View aria-busy={isOutdated} style={[styles.block, isOutdated && styles.outdated]}>
      {value ? (
        children(value)
      ) : (
        <View testID="figure-placeholder" style={[styles.placeholder, { height }]} />
      )}
    </View>
  );
}
