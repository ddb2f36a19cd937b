import type { ComponentProps } from 'react';
import { getTextColorOn } from '../theme/colors';
import { makeStyles } from '../theme/makeStyles';
import { StyledSegmentControl } from './StyledSegmentControl';

type Props = Pick<
  ComponentProps<typeof StyledSegmentControl>,
  'values' | 'selectedIndex' | 'onChange' | 'tintColor' | 'testID'
>;

const useStyles = makeStyles(({ colors }) => ({
  text: { fontWeight: '400', color: colors.texts.mediumGray },
}));

/** A segmented control in the solution's colour. */
export function SegmentedController(props: Props) {
  const styles = useStyles();
  return (
    <StyledSegmentControl
      {...props}
      fontStyle={styles.text}
      activeFontStyle={{ color: getTextColorOn(props.tintColor) }}
    />
  );
}
