/*
 * Picks the component that draws a looked-up value, based on the type of the field that the lookup
 * points to. The target's slug and params replace the lookup's own before the value is handed on.
 * A target that is itself a lookup passes through the same component again.
 */
import { FieldType } from '@/model/fields/FieldType';
import type { FieldCellProps } from '../FieldCellProps';
import { LookupPercentComplete } from './LookupPercentComplete';
import { LookupVoteField } from './LookupVoteField';
import { TargetCell } from './TargetCell';
import { getVoteCount } from './useVote';

/** One value of a lookup, rendered like the field that the lookup refers to. */
export function TargetField({ params, slug, ...props }: FieldCellProps) {
  const target = params?.target_field_structure;
  if (!target) return null;
  // These keys follow the spread, so `hasMargin` is false whatever the caller passed. The lookup's
  // slug and params remain as fallbacks.
  const own = { ...props, slug: target.slug || slug, params: target.params ?? params, hasMargin: false };
  switch (target.field_type) {
    case FieldType.lookupfield:
      return <TargetField {...own} />;
    case FieldType.percentcompletefield:
      return <LookupPercentComplete {...own} />;
    case FieldType.votefield:
      return <LookupVoteField total_votes={getVoteCount(props.fieldValue)} />;
    default:
      return <TargetCell type={target.field_type} {...own} />;
  }
}
