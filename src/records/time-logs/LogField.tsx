import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { titleCase } from '@/i18n/writing';
import { FocusFrame } from '@/ui/inputs/FocusFrame';
import { makeStyles } from '@/ui/theme/makeStyles';
import { SmallFont } from '@/ui/theme/typography';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';

type Props = { title: string; isFocused: boolean; children: ReactNode };

const useStyles = makeStyles(({ colors }) => ({
  title: { marginBottom: 6, color: colors.texts.labelGray },
}));

/** A labelled box in the editor of time logs. */
export const LogField = observer(function LogField({ title, isFocused, children }: Props) {
  const styles = useStyles();
  const { solutionTextColor } = useAdaptiveSolutionColor();
  return (
    <View>
      <SmallFont style={[styles.title, isFocused && { color: solutionTextColor }]}>
        {titleCase(title)}
      </SmallFont>
      <FocusFrame isFocused={isFocused}>{children}</FocusFrame>
    </View>
  );
});
