import type { ComponentType } from 'react';
import type { FieldControlProps } from '../FieldControlProps';

const register: { Controls?: ComponentType<FieldControlProps> } = {};

/**
 * Called by `Controls` when it loads, to avoid a circular import: controls that show another type's control
 * cannot import it.
 */
export function provideControls(Controls: ComponentType<FieldControlProps>): void {
  register.Controls = Controls;
}

/** `Controls` for use inside of controls, which cannot import it. */
export function TargetControl(props: FieldControlProps) {
  const { Controls } = register;
  return Controls ? <Controls {...props} /> : null;
}
