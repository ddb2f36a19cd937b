/*
 * Turns a list of strings into chips and places them in one of two containers, which share a test
 * ID. The title belongs to the scrolling layout and is ignored when the chips wrap.
 */
import { ScrollView, View } from 'react-native';
import { makeStyles } from '../theme/makeStyles';
import { ExtraSmallFont } from '../theme/typography';
import { Tag } from './Tag';

/**
 * `flexGrow: 0` on the strip overrides the growth a ScrollView has by default, which would make it
 * take spare height in a column.
 */
const useStyles = makeStyles(({ colors }) => ({
  block: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    marginVertical: 16,
    marginHorizontal: 24,
    backgroundColor: colors.materialColorPalette.colorBackground,
  },
  title: { marginLeft: 20, opacity: 0.5, textTransform: 'uppercase' },
  strip: { flexGrow: 0, marginTop: 8, marginRight: 20, marginBottom: 24, marginLeft: 12 },
}));

type Props = { tags: readonly string[]; title?: string | null; shouldWrap?: boolean };

/** Hashtags as chips: wrapped, or in one horizontally scrolling row under a caption. */
export function Tags({ tags, title, shouldWrap = false }: Props) {
  const styles = useStyles();
  // The index keeps keys unique when the same tag occurs twice: `a-0` and `a-1`.
  const chips = tags.map((tag, index) => <Tag key={`${tag}-${index}`} label={tag} shouldWrap />);
  if (shouldWrap) {
    return (
      <View testID="tags-container" style={styles.block}>
        {chips}
      </View>
    );
  }
  return (
    <>
      {title == null ? null : <ExtraSmallFont style={styles.title}>{title}</ExtraSmallFont>}
      <ScrollView
        horizontal
        testID="tags-container"
        showsHorizontalScrollIndicator={false}
        style={styles.strip}
      >
        {chips}
      </ScrollView>
    </>
  );
}
