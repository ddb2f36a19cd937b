import { createContext, type ReactNode, use } from 'react';
import type { ViewProps } from 'react-native';
import { Touchable, type TouchableProps } from '../buttons/Touchable';

export interface RowAction {
  title: string;
  perform: () => void;
}

type ActionProps = Pick<ViewProps, 'accessibilityActions' | 'onAccessibilityAction'>;

interface Props {
  actions: readonly RowAction[];
  children: ReactNode;
}

const RowActionProps = createContext<ActionProps>({});

/**
 * What a finger does with a row by a swipe or a drag. On phones, screen readers offer it as actions of the element
 * inside that takes `useRowActions`, because they ignore the actions of a view at which they do not stop.
 */
export function RowActions({ actions, children }: Props) {
  const props: ActionProps = {
    accessibilityActions: actions.map(({ title }) => ({ name: title, label: title })),
    onAccessibilityAction: ({ nativeEvent }) =>
      actions.find(({ title }) => title === nativeEvent.actionName)?.perform(),
  };
  return <RowActionProps value={props}>{children}</RowActionProps>;
}

export const useRowActions = (): ActionProps => use(RowActionProps);

/** A row's main button, with the row's actions. */
export function RowButton(props: TouchableProps) {
  return <Touchable {...useRowActions()} {...props} />;
}
