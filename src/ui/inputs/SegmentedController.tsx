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

/** A choice between a few settings, with the chosen one in the colour of the solution. */
export function SegmentedController(props: Props) {
  const styles = useStyles();
  return <StyledSegmentControl {...props} fontStyle={styles.text} activeFontStyle={styles.chosenText} />;
}
