import { StyleSheet, View } from 'react-native';
import { getOfferedNetworks } from '@/fields/socialNetworks';
import { SocialNetworkIcon } from '@/ui/socials/SocialNetworkIcon';
import type { FieldCellProps } from './FieldCellProps';
import { BoardMargin } from './parts/BoardMargin';
import { CellFrame } from './parts/CellFrame';

const styles = StyleSheet.create({ row: { flexDirection: 'row', alignItems: 'center', gap: 4 } });

/** The networks set in the field, which are the same for every record. */
export function SocialNetworkField({ params, EmptyViewComponent, GroupViewComponent }: FieldCellProps) {
  const networks = getOfferedNetworks(params);
  return (
    <CellFrame
      isEmpty={networks.length === 0}
      EmptyViewComponent={EmptyViewComponent}
      GroupViewComponent={GroupViewComponent}
    >
      <BoardMargin>
        <View testID="icons-wrapper" style={styles.row}>
          {networks.map((network) => (
            <SocialNetworkIcon key={network} socialNetwork={network} />
          ))}
        </View>
      </BoardMargin>
    </CellFrame>
  );
}
