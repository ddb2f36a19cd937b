import { createContext, use, useEffect, useState, type ReactNode } from 'react';
import type { FlagValue } from './configCat';
import { flags } from './flags';

type EvaluationListener = (key: string, value: FlagValue) => void;

const EvaluationContext = createContext<EvaluationListener>(() => {});

/** Calls `onFlagEvaluated` with the key and value of each flag that a component below reads. */
export function FlagProvider(props: { onFlagEvaluated: EvaluationListener; children: ReactNode }) {
  return <EvaluationContext value={props.onFlagEvaluated}>{props.children}</EvaluationContext>;
}

/** The value of a remote feature flag; the default until the flag service has responded. */
export function useFeatureFlag<Value extends FlagValue>(key: string, defaultValue: Value): Value {
  const onFlagEvaluated = use(EvaluationContext);
  const [value, setValue] = useState(defaultValue);

  useEffect(() => {
    let isShown = true;
    const evaluate = async () => {
      const answer = await flags.getValue(key, defaultValue);
      if (!isShown) return;
      onFlagEvaluated(key, answer);
      if (typeof answer === typeof defaultValue) setValue(answer as Value);
    };
    void evaluate();
    const stopListening = flags.onChange(() => void evaluate());
    return () => {
      isShown = false;
      stopListening();
    };
  }, [key, defaultValue, onFlagEvaluated]);

  return value;
}
