import { traitsOf } from '@/model/fields/fieldTypes';
import { defineTargetFieldType } from '@/model/fields/nestedFields';
import { DurationInput } from './DurationInput';
import { NumberInput } from './NumberInput';
import type { ValueInputProps } from './ValueInputProps';

/** The sum of durations is shown, and therefore typed, as a duration. */
export function RollupInput(props: ValueInputProps) {
  const Input = traitsOf(defineTargetFieldType(props.field)).isDuration ? DurationInput : NumberInput;
  return <Input {...props} />;
}
