import type { ComponentProps } from 'react';
import { makeStyles } from '../theme/makeStyles';
import { StyledSegmentControl } from './StyledSegmentControl';

type Props = Pick<
  ComponentProps<typeof StyledSegmentControl>,
  'values' | 'selectedIndex' | 'onChange' | 'tintColor' | 'testID'
>;

const useStyles = makeStyles(({ colors }) => ({
  text: { fontWeight: '400', color: colors.texts.mediumGray },
  chosenText: { color: colors.main.light },
}));

/** A segmented control in the solution's colour. */
export function SegmentedController(props: Props) {
  const styles = useStyles();
  return <StyledSegmentControl {...props} fontStyle={styles.text} activeFontStyle={styles.chosenText} />;
}
