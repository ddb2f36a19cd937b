import type { Choice, Field } from '../data/types.ts';
import { storedValue } from '../records/storedValue.ts';

/** Converts a value when its field changes its type; values without an equivalent are dropped. */
export function convertValue(from: Field, to: Field, value: unknown): unknown {
  const text = textOf(from, value);
  if (text === '') return null;
  const choices = (to.params.choices ?? []) as Choice[];
  const choice = choices.find((item) =>
    [item.label, item.value].some((name) => name.toLowerCase() === text.toLowerCase()),
  );
  switch (to.field_type) {
    case 'textfield':
    case 'textareafield':
      return text;
    case 'emailfield':
    case 'linkfield':
      return [text];
    case 'numberfield':
    case 'percentcompletefield':
    case 'numbersliderfield':
    case 'ratingfield':
    case 'durationfield':
      return Number.isFinite(Number(text)) ? Number(text) : null;
    case 'currencyfield':
    case 'percentfield':
      return Number.isFinite(Number(text)) ? text : null;
    case 'singleselectfield':
      return choice?.value ?? null;
    case 'multipleselectfield':
      return choice ? [choice.value] : null;
    case 'statusfield':
      return choice ? storedValue(to, { value: choice.value }) : null;
    case 'yesnofield':
      return ['yes', 'true', '1'].includes(text.toLowerCase());
    default:
      return from.field_type === to.field_type ? value : null;
  }
}

function textOf({ params }: Field, value: unknown): string {
  const item: unknown = Array.isArray(value) ? value[0] : value;
  if (item === null || item === undefined) return '';
  const plain =
    typeof item === 'object' ? ((item as { value?: unknown; sys_root?: unknown }).value ?? '') : item;
  const choices = (params.choices ?? []) as Choice[];
  return choices.find((choice) => choice.value === String(plain))?.label ?? String(plain);
}
