import { FieldType } from '@/model/fields/FieldType';
import { defineTargetFieldType } from '@/model/fields/nestedFields';
import { DurationInput } from './DurationInput';
import { NumberInput } from './NumberInput';
import type { ValueInputProps } from './ValueInputProps';

const durations: readonly FieldType[] = [FieldType.durationfield, FieldType.timetrackingfield];

/** The sum of durations is shown, and therefore typed, as a duration. */
export function RollupInput(props: ValueInputProps) {
  const Input = durations.includes(defineTargetFieldType(props.field)) ? DurationInput : NumberInput;
  return <Input {...props} />;
}
