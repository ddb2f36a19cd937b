import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { AddIcon } from '@/ui/icons/icons';
import { COMPACT_FONT_SCALE } from '@/ui/theme/FontSize';
import { makeStyles } from '@/ui/theme/makeStyles';
import { solutionTextColor } from '@/ui/theme/readableColor';
import { SmallFont } from '@/ui/theme/typography';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';

const useStyles = makeStyles(() => ({
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8 },
  text: { textTransform: 'uppercase' },
}));

/** A plus and a text in the solution's colour, for what adds cards and columns. */
export const NewCardLabel = observer(function NewCardLabel({ text }: { text: string }) {
  const styles = useStyles();
  const { adaptiveSolutionColor, theme } = useAdaptiveSolutionColor();
  const color = solutionTextColor(adaptiveSolutionColor, theme);
  return (
    <View style={styles.line}>
      <AddIcon size={10} fill={color} />
      <SmallFont maxFontSizeMultiplier={COMPACT_FONT_SCALE} style={[styles.text, { color }]}>
        {text}
      </SmallFont>
    </View>
  );
});
