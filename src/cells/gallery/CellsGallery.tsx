/*
 * Shows a table with one row per sample, in which the same field type is drawn with a normal, a
 * long and an empty value, and as an empty group title. The pieces gallery follows below it. Both
 * sit inside SampleWorkspace, so that cells which look up members, records or tags find sample
 * data.
 */
import { ScrollView, View } from 'react-native';
import { Section } from '@/ui/gallery/Section';
import { makeStyles } from '@/ui/theme/makeStyles';
import { ExtraSmallFont } from '@/ui/theme/typography';
import type { FieldCellProps } from '../FieldCellProps';
import { Fields } from '../Fields';
import { EmptyTitle } from '../parts/EmptyTitle';
import { type CellSample, samples } from '../parts/samples';
import { PiecesGallery } from './PiecesGallery';
import { SampleWorkspace } from './SampleWorkspace';

/**
 * The header and the rows share the widths of name and cell, which keeps the columns aligned.
 */
const useStyles = makeStyles(({ colors }) => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 56,
    borderBottomWidth: 1,
    borderColor: colors.border.mercury,
  },
  name: { width: 96, color: colors.texts.gray },
  cell: { width: 144, height: 56, marginRight: 8, justifyContent: 'center', overflow: 'hidden' },
}));

/** Every type's cell, as in the grid and in group titles. */
export function CellsGallery() {
  const styles = useStyles();
  return (
    <SampleWorkspace>
      <Section title="Cells">
        <ScrollView horizontal>
          <View>
            <View style={styles.row}>
              {['', 'Value', 'Long', 'Empty', 'Empty group'].map((title) => (
                <ExtraSmallFont key={title} style={title ? styles.cell : styles.name}>
                  {title}
                </ExtraSmallFont>
              ))}
            </View>
            {samples.map((sample, index) => (
              <SampleRow key={index} {...sample} />
            ))}
          </View>
        </ScrollView>
      </Section>
      <PiecesGallery />
    </SampleWorkspace>
  );
}

function SampleRow({ type, params, value, long }: CellSample) {
  const styles = useStyles();
  // The type doubles as the slug. Since more is spread last, it can override the props before it.
  const cell = (fieldValue: unknown, more?: FieldCellProps) => (
    <View style={styles.cell}>
      <Fields type={type} slug={type} params={params} editable={false} fieldValue={fieldValue} {...more} />
    </View>
  );
  // The cells must follow the order of the header titles. A sample without a long value repeats
  // its normal one, and a name such as "yesnofield" is shortened to "yesno".
  return (
    <View style={styles.row} testID={`cell ${type}`}>
      <ExtraSmallFont numberOfLines={2} style={styles.name}>
        {`${type.replace(/field$/, '')}\n${params?.display_format ?? ''}`}
      </ExtraSmallFont>
      {cell(value)}
      {cell(long ?? value)}
      {cell('')}
      {cell(undefined, { EmptyViewComponent: <EmptyTitle /> })}
    </View>
  );
}
