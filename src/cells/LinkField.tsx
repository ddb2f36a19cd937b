import { ScrollView, StyleSheet, View } from 'react-native';
import { addressOf, asList } from '@/fields/readValue';
import { LinkDisplayFormat } from '@/model/fields/LinkDisplayFormat';
import { GrowingList } from '@/ui/lists/GrowingList';
import type { FieldCellProps } from './FieldCellProps';
import { CellFrame } from './parts/CellFrame';
import { LinkFavicon, LinkTextItem } from './parts/linkParts';

const SeparatorSymbol = { SemiColon: ';' } as const;

const styles = StyleSheet.create({
  list: { flexGrow: 0 },
  content: { alignItems: 'center' },
  link: { marginRight: 4 },
});

export function LinkField({ fieldValue, params, ...views }: FieldCellProps) {
  const urls = asList(fieldValue).map(addressOf);
  const separatorProps = { showsTextSeparator: urls.length > 1, separator: SeparatorSymbol.SemiColon };
  return (
    <CellFrame {...views} isEmpty={!urls[0]}>
      <ScrollView
        horizontal
        testID="link-field-list"
        bounces={false}
        showsHorizontalScrollIndicator={false}
        style={styles.list}
        contentContainerStyle={styles.content}
      >
        <GrowingList>
          {urls.map((url, index) => (
            <View key={`${url}${index}`} style={styles.link}>
              {params?.display_format === LinkDisplayFormat.linkWithFavicon ? (
                <LinkFavicon url={url} numberOfLines={1} textDecoration="underline" {...separatorProps} />
              ) : (
                <LinkTextItem url={url} {...separatorProps} />
              )}
            </View>
          ))}
        </GrowingList>
      </ScrollView>
    </CellFrame>
  );
}
