/*
 * Fills the Preview panel for a selected record with its title, the label of its location field
 * and the address. The title opens the record if useOpenRecord offers a way to do so, and the
 * directions button works from the coordinates of the address.
 */
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { AddressField } from '@/cells/AddressField';
import type { FieldModel } from '@/model/fields/FieldModel';
import type { RecordModel } from '@/model/records/RecordModel';
import { FieldIcon } from '@/ui/fields/FieldIcon';
import { makeStyles } from '@/ui/theme/makeStyles';
import { SmallFont } from '@/ui/theme/typography';
import { useTheme } from '@/ui/theme/useTheme';
import { SpotlightView } from '../record-cards/SpotlightView';
import { useOpenRecord } from '../useOpenRecord';
import { getPoint } from './locateRecords';
import { Preview } from './Preview';

interface Props {
  record: RecordModel;
  /** The field with the location. */
  field: FieldModel;
  /**
   * Expects latitude first; both are plain numbers, so a swap would go unnoticed by the compiler.
   */
  onDirection: (latitude: number, longitude: number) => void;
}

const useStyles = makeStyles(() => ({
  field: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  address: { marginTop: 4, marginLeft: 16 },
}));

/** Describes the selected record. */
export const RecordPreview = observer(function RecordPreview({ record, field, onDirection }: Props) {
  const styles = useStyles();
  const { lightGray } = useTheme().currentTheme.colors.texts;
  const openRecord = useOpenRecord();
  const address = record[field.slug];
  // The point is taken from the address at the moment of the press. If getPoint finds none, the
  // button does nothing instead of passing on missing coordinates.
  const openDirections = () => {
    const point = getPoint(address);
    if (point) onDirection(point.latitude, point.longitude);
  };
  // A missing title becomes an empty string, for which Preview leaves out the heading. Without
  // openRecord, onPress stays undefined, and the arrow beside the title disappears too.
  return (
    <Preview
      testID="preview-record-container"
      title={record.title ?? ''}
      onPress={openRecord && (() => openRecord(record))}
      onDirection={openDirections}
      highlight={<SpotlightView id={record.id} />}
    >
      <View style={styles.field}>
        <FieldIcon fieldType={field.field_type} width={14} height={16} primaryColor={lightGray} />
        <SmallFont testID="record-preview-label">{field.label}</SmallFont>
      </View>
      <View style={styles.address}>
        <AddressField fieldValue={address} showIcon={false} numberOfLines={0} />
      </View>
    </Preview>
  );
});
