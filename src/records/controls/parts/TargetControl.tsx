import type { ComponentType } from 'react';
import type { FieldControlProps } from '../FieldControlProps';

const register: { Controls?: ComponentType<FieldControlProps> } = {};

/** `Controls` hands itself in here when it loads: a control that shows another type's cannot import it. */
export function provideControls(Controls: ComponentType<FieldControlProps>): void {
  register.Controls = Controls;
}

/** `Controls` for the controls that stand in the register themselves. */
export function TargetControl(props: FieldControlProps) {
  const { Controls } = register;
  return Controls ? <Controls {...props} /> : null;
}
