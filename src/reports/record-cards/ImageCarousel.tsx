import { type ComponentRef, useEffect, useRef, useState } from 'react';
import { type NativeScrollEvent, type NativeSyntheticEvent, ScrollView, View } from 'react-native';
import Svg, { Circle, Path, Rect } from 'react-native-svg';
import { Colors } from '@/model/colors/Colors';
import { ModalScreens } from '@/navigation/routes';
import { useOpenSheet } from '@/ui/navigation/useOpenSheet';
import { makeStyles } from '@/ui/theme/makeStyles';
import { useTheme } from '@/ui/theme/useTheme';
import type { FileObject } from '@/utils/FileObject';
import { CarouselItem } from './CarouselItem';
import { getLoopedPage } from './getLoopedPage';

interface Props {
  /** Undefined when the record has no value. */
  images?: readonly FileObject[];
  /** The width of a page. */
  cardWidth: number;
}

/** Some systems ignore a scroll position that is set before the list has been laid out. */
const SETTLING = 100;
/** The pages that are rendered before the member swipes: the first image and its neighbours. */
const FIRST_PAGES = 3;

const useStyles = makeStyles(({ colors, isLightTheme }) => ({
  carousel: { flex: 1 },
  empty: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: isLightTheme ? Colors.custom3 : colors.container.gray,
  },
  marks: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    left: 0,
    height: 16,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 3,
    paddingHorizontal: 12,
    backgroundColor: 'rgba(0, 0, 0, 0.4)',
  },
  mark: { flex: 1, height: 2, borderRadius: 2, backgroundColor: 'rgba(255, 255, 255, 0.4)' },
  currentMark: { height: 4, backgroundColor: Colors.custom1 },
}));

/** The files of a card's cover field, one per page. Swiping past the last one leads to the first. */
export function ImageCarousel({ images, cardWidth }: Props) {
  const styles = useStyles();
  if (!images) return null;
  if (images.length > 0) return <Pages images={images} cardWidth={cardWidth} />;
  return (
    <View testID="carousel-empty-image" style={styles.empty}>
      <EmptyImage />
    </View>
  );
}

function Pages({ images, cardWidth }: Required<Props>) {
  const styles = useStyles();
  const openSheet = useOpenSheet();
  const scroller = useRef<ComponentRef<typeof ScrollView>>(null);
  const [page, setPage] = useState(1);
  const [isSwiped, setIsSwiped] = useState(false);
  const count = images.length;
  const isLooped = count > 1;
  const entries = isLooped ? [images.at(-1)!, ...images, images[0]!] : images;

  useEffect(() => {
    if (!isLooped) return undefined;
    const showFirst = () => scroller.current?.scrollTo({ x: cardWidth, animated: false });
    showFirst();
    const timer = setTimeout(showFirst, SETTLING);
    return () => clearTimeout(timer);
  }, [isLooped, cardWidth]);

  const follow = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const offset = nativeEvent.contentOffset.x;
    const place = getLoopedPage(offset, cardWidth, count);
    if (offset > 0 && Math.abs(offset - cardWidth) > 1) setIsSwiped(true);
    if (place.jumpTo !== undefined) scroller.current?.scrollTo({ x: place.jumpTo, animated: false });
    if (place.page !== page) setPage(place.page);
  };
  return (
    <View style={styles.carousel}>
      <ScrollView
        ref={scroller}
        horizontal
        pagingEnabled
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={16}
        onScroll={isLooped ? follow : undefined}
      >
        {entries.map((file, position) =>
          isSwiped || position < FIRST_PAGES ? (
            <CarouselItem
              key={position}
              item={file}
              cardWidth={cardWidth}
              onOpen={() =>
                openSheet(ModalScreens.filePreview, {
                  files: [...images],
                  fileIndex: Math.min(page, count) - 1,
                })
              }
            />
          ) : (
            <View key={position} style={{ width: cardWidth }} />
          ),
        )}
      </ScrollView>
      {isLooped ? (
        <View pointerEvents="none" style={styles.marks}>
          {images.map((_, position) => (
            <View
              key={position}
              testID="slider-bar"
              style={[styles.mark, position === page - 1 && styles.currentMark]}
            />
          ))}
        </View>
      ) : null}
    </View>
  );
}

function EmptyImage() {
  const { colors } = useTheme().currentTheme;
  const line = { stroke: colors.icon.lightGrey, strokeWidth: 2, fill: 'none' };
  return (
    <Svg width={48} height={48} viewBox="0 0 48 48" aria-hidden>
      <Rect x={5} y={9} width={38} height={30} rx={4} {...line} />
      <Circle cx={16} cy={19} r={3.5} {...line} />
      <Path d="M7 35l11-10 7 6 8-9 9 10" strokeLinejoin="round" {...line} />
    </Svg>
  );
}
