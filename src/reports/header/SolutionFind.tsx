/*
 * Shows a search bar while find is open for the current report, and passes the typed text on to
 * the stores after a pause. The outer component decides on visibility, and the inner one holds the
 * text, so closing the bar or switching reports discards what was typed. Two layouts share that
 * text and the same close action.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { type StyleProp, type TextStyle, View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { getStores } from '@/stores/getStores';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { useStores } from '@/stores/useStores';
import { Touchable } from '@/ui/buttons/Touchable';
import { SearchInput } from '@/ui/inputs/SearchInput';
import { getTextColorOn, withAlpha } from '@/ui/theme/colors';
import { makeStyles } from '@/ui/theme/makeStyles';
import { MediumBoldFont } from '@/ui/theme/typography';
import { useTheme } from '@/ui/theme/useTheme';
import { useCloseFind } from './useCloseFind';

interface Props {
  /** "alternative" for the header of the records opened from a widget. */
  variant?: 'default' | 'alternative';
  /** Also visible inside a nested report. */
  shouldIgnoreDepth?: boolean;
  /**
   * Used by the alternative layout, as the default one has its own button in place of the cancel
   * button.
   */
  cancelButtonTextStyle?: StyleProp<TextStyle>;
}

const TYPING_PAUSE = 300;

const useStyles = makeStyles(({ colors, isLightTheme }) => ({
  bar: { flexDirection: 'row', alignItems: 'center', gap: 16, height: 52, paddingHorizontal: 16 },
  input: { flex: 1 },
  alternative: {
    paddingHorizontal: 20,
    paddingBottom: 10,
    backgroundColor: isLightTheme ? undefined : colors.materialColorPalette.colorSurface,
  },
}));

/** The search bar for the visible fields of the current report's records. */
export const SolutionFind = observer(function SolutionFind({ shouldIgnoreDepth = false, ...props }: Props) {
  const { findRecordStore } = useStores();
  const { depth, reportId } = useCurrentSolution();
  // The hooks above must stay before this return, so that they run in the same order on every
  // render. Returning null unmounts the bar and its text.
  if ((depth > 0 && !shouldIgnoreDepth) || !findRecordStore.getIsFindOpened(reportId)) return null;
  // The key remounts the bar when the report changes; otherwise text typed for one report would be
  // sent as the query of the next.
  return <FindBar key={reportId} {...props} />;
});

/** Updates the report's query, debounced; a pending update is cancelled when the bar unmounts. */
function useFindText(reportId: string) {
  const [text, setText] = useState('');
  // Each keystroke restarts the timer: "a" at 0 ms and "ab" at 200 ms give one update, at 500 ms
  // with "ab". It also runs on mount, so an untouched bar sets an empty query after the pause.
  useEffect(() => {
    const timer = setTimeout(() => {
      const { findRecordStore, highlightedFieldsStore } = getStores();
      // Highlights belong to the previous query, so they are cleared before the new one is set.
      highlightedFieldsStore.clear(reportId);
      findRecordStore.setFindQuery(reportId, text);
    }, TYPING_PAUSE);
    return () => clearTimeout(timer);
  }, [reportId, text]);
  return [text, setText] as const;
}

const FindBar = observer(function FindBar({ variant = 'default', cancelButtonTextStyle }: Props) {
  const styles = useStyles();
  const { t } = useTranslation();
  const { colors, isLightTheme } = useTheme().currentTheme;
  const { adaptiveSolutionColor, reportId } = useCurrentSolution();
  const [text, setText] = useFindText(reportId);
  const close = useCloseFind();

  if (variant === 'alternative') {
    return (
      <View style={styles.alternative}>
        <SearchInput
          value={text}
          onInputChange={setText}
          placeholder={t('find.placeholder')}
          isAutoFocus
          isCancelButton
          onCancelPress={close}
          cancelButtonTextStyle={cancelButtonTextStyle}
        />
      </View>
    );
  }
  // In the light theme the bar takes the solution's colour, which may be light or dark, so the
  // text colour is derived from it. The dark theme has a fixed surface and needs no such choice.
  const backgroundColor = isLightTheme ? adaptiveSolutionColor : colors.materialColorPalette.colorSurface;
  const textColor = isLightTheme ? getTextColorOn(backgroundColor) : colors.main.light;
  // Undefined in the dark theme, so the input gets no colour override for its icon and placeholder
  // there.
  const faded = isLightTheme ? withAlpha(textColor, 0.6) : undefined;
  return (
    <View style={[styles.bar, { backgroundColor }]}>
      <View style={styles.input}>
        <SearchInput
          value={text}
          onInputChange={setText}
          placeholder={t('find.placeholder')}
          isAutoFocus
          onCancelPress={close}
          isInputTransparent
          iconColor={faded}
          placeholderColor={faded}
        />
      </View>
      <Touchable testID="find-done" hitSlop={12} onPress={close}>
        <MediumBoldFont style={{ color: textColor }}>{t('find.done')}</MediumBoldFont>
      </Touchable>
    </View>
  );
});
