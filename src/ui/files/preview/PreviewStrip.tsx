/*
 * Shows a horizontal row of thumbnails, marks the one at `index` and reports a press through
 * `onSelect`. It holds no selection itself: the parent passes the new index back, which restyles
 * the items and lets the effect scroll the list.
 */
import { useEffect, useRef } from 'react';
import { FlatList, View } from 'react-native';
import type { FileObject } from '@/utils/FileObject';
import { currentState } from '../../buttons/pressedState';
import { Touchable } from '../../buttons/Touchable';
import { makeStyles } from '../../theme/makeStyles';
import { FileIcon } from '../FileIcon';

type Props = {
  files: FileObject[];
  index: number;
  /** The available width; 0 until it is measured. */
  width: number;
  onSelect: (index: number) => void;
};

/**
 * The item style, getItemLayout and the scroll offset all build on this width and have to agree.
 */
const ITEM_WIDTH = 44;

const useStyles = makeStyles(() => ({
  strip: { height: 84, padding: 10 },
  list: { alignItems: 'center' },
  item: { width: ITEM_WIDTH, alignItems: 'center', opacity: 0.5 },
  active: { opacity: 1, transform: [{ scale: 1.3 }] },
}));

/**
 * Gives FlatList the place of an item without measuring, so it can scroll to thumbnails that
 * aren't rendered yet: item 5 starts at 44 * 5 = 220. This holds only while items have no gaps
 * between them. The active item grows by a transform, which leaves the layout unchanged.
 */
const getItemLayout = (_data: unknown, index: number) => ({
  length: ITEM_WIDTH,
  offset: ITEM_WIDTH * index,
  index,
});

/** The thumbnails of all files, with the current one centred where possible. */
export function PreviewStrip({ files, index, width, onSelect }: Props) {
  const styles = useStyles();
  const list = useRef<FlatList<FileObject>>(null);
  // Does nothing while the width is 0. The width is a dependency so that the first measurement can
  // scroll to an index chosen earlier.
  useEffect(() => {
    const offset = ITEM_WIDTH * index;
    if (width && offset > width / 2 - 16) {
      list.current?.scrollToOffset({ offset: offset - width / 2 - 6, animated: true });
    }
  }, [index, width]);

  // The position in each key keeps keys unique when the same file occurs twice.
  return (
    <View style={styles.strip}>
      <FlatList
        ref={list}
        horizontal
        data={files}
        extraData={index}
        keyExtractor={({ handle }, position) => `${handle}-${position}`}
        getItemLayout={getItemLayout}
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.list}
        renderItem={({ item, index: position }) => (
          <Touchable
            accessibilityLabel={item.metadata.filename}
            {...currentState(position === index)}
            onPress={() => onSelect(position)}
            style={[styles.item, position === index && styles.active]}
          >
            <FileIcon file={item} size="medium" resizeMode="cover" />
          </Touchable>
        )}
      />
    </View>
  );
}
