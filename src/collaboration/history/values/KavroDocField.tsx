/*
 * Shows a document before and after a change as two framed boxes, one below the other. `TwoSides`
 * calls `renderSide` for each value, which turns it into HTML and hands that to `InlineHtml`. Text
 * is not struck through here: the colour of the frame and the badge on its corner tell the sides
 * apart.
 */
import { View } from 'react-native';
import { Colors } from '@/model/colors/Colors';
import type { KavroDocValue } from '@/model/fields/KavroDocValue';
import { MinusCircleIcon, PlusCircleIcon } from '@/ui/icons/icons';
import { getHtml } from '@/ui/kavro-doc/exportHtml';
import { InlineHtml } from '@/ui/rich-text/InlineHtml';
import { makeStyles } from '@/ui/theme/makeStyles';
import type { HistoryValueProps } from './HistoryValueProps';
import { TwoSides } from './TwoSides';

/**
 * The badge is 12 wide and shifted by 6, so about half of it hangs over the corner. Its background
 * hides the frame's line behind the icon.
 */
const useStyles = makeStyles(({ colors }) => ({
  frame: { width: '100%', marginVertical: 4, padding: 8, borderWidth: 1, borderRadius: 2 },
  badge: {
    position: 'absolute',
    top: -6,
    right: -6,
    borderRadius: 6,
    backgroundColor: colors.materialColorPalette.colorBackground,
  },
  text: { color: colors.texts.regular },
  picture: {
    width: 200,
    maxWidth: '100%',
    height: 300,
    marginVertical: 4,
    borderRadius: 2,
    backgroundColor: colors.container.fieldBackground,
  },
}));

/** Both documents, with an empty box for each picture. */
export function KavroDocField(props: HistoryValueProps) {
  const styles = useStyles();
  return (
    <TwoSides
      {...props}
      isColumn
      renderSide={(value, isPrevious) => {
        // The value is unchecked history data, and the cast only satisfies the compiler. A
        // document with just a `data` tree and no `html` also has to give text here.
        const html = getHtml(value as Partial<KavroDocValue> | null);
        // A side without content gets no frame, for example when the field was empty before.
        if (!html) return null;
        const color = isPrevious ? Colors.bRed : Colors.bGreen;
        const Badge = isPrevious ? MinusCircleIcon : PlusCircleIcon;
        return (
          <View style={[styles.frame, { borderColor: color }]}>
            <InlineHtml
              html={html}
              style={styles.text}
              renderPicture={() => <View testID="history-picture" style={styles.picture} />}
            />
            <View style={styles.badge}>
              <Badge size={12} fill={color} />
            </View>
          </View>
        );
      }}
    />
  );
}
