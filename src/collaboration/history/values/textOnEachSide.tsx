import { observer } from 'mobx-react-lite';
import type { FieldParamsModel } from '@/model/fields/FieldModel';
import type { HistoryValueProps } from './HistoryValueProps';
import { getParams, TwoSides } from './TwoSides';
import { ValueContainer, ValueText } from './ValueBlock';

/** Returns null for a value that is not shown; an empty string is shown as an empty box. */
type Format = (value: unknown) => string | null;

/** Creates the component of a type whose value is one text. */
export function textOnEachSide(useFormat: (params: FieldParamsModel) => Format) {
  return observer(function TextOnEachSide({ fieldParams, ...sides }: HistoryValueProps) {
    const format = useFormat(getParams(fieldParams));
    return (
      <TwoSides
        {...sides}
        renderSide={(value, isPrevious) => {
          const text = value == null ? null : format(value);
          if (text === null) return null;
          return (
            <ValueContainer isPrevious={isPrevious}>
              <ValueText isPrevious={isPrevious}>{text}</ValueText>
            </ValueContainer>
          );
        }}
      />
    );
  });
}
