/*
 * Edits a draft of the current report's highlighting rules and stores it when the editor is done.
 * Opening turns the stored rules into draft rules with ids, and the cards, the colour picker and
 * the add button then change the draft by rule id. Saving turns the draft back into stored form
 * and merges it with what the report holds at that moment. The stored rules from the opening are
 * kept beside the draft, because the merge needs them as its base.
 */
import { observer } from 'mobx-react-lite';
import { type ComponentRef, useRef, useState } from 'react';
import type { ScrollView } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { mergeSpotlights } from '@/model/reports/mergeSettings';
import { spotlightDefaultItem } from '@/model/reports/spotlightDefaults';
import { KeyboardScrollView } from '@/platform/KeyboardScrollView';
import { changeWindow, useChangeReport } from '@/report-engine/useChangeReport';
import { keepKnownConditions } from '@/report-engine/viewControls';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { useStores } from '@/stores/useStores';
import { SelectColorsPicker } from '@/ui/choices/SelectColorsPicker';
import { AddItemFooter } from '@/ui/sheets/AddItemFooter';
import { makeStyles } from '@/ui/theme/makeStyles';
import { useTheme } from '@/ui/theme/useTheme';
import { isEmpty } from '@/utils/isEmpty';
import { isEqual } from '@/utils/lists';
import { SettingsEditor } from '../SettingsEditor';
import { useScrollToNew } from '../useScrollToNew';
import {
  addIds,
  changeConditions,
  closeSpotlights,
  createFirstCondition,
  type DraftRule,
  getSpotlightFields,
  openSpotlights,
} from './spotlightDraft';
import { SpotlightViewItem } from './SpotlightViewItem';

const useStyles = makeStyles(() => ({
  list: { flex: 1 },
  content: { paddingHorizontal: 16, paddingTop: 8, paddingBottom: 72 },
}));

/** Edits the rules that highlight records or single values of the current report. */
export const Spotlight = observer(function Spotlight() {
  const styles = useStyles();
  const { t } = useTranslation();
  const { colors } = useTheme().currentTheme;
  const { applicationListStore, fieldsRegistryStore } = useStores();
  const { adaptiveSolutionColor, applicationId, currentReport } = useCurrentSolution();
  const changeReport = useChangeReport();
  const scroller = useRef<ComponentRef<typeof ScrollView>>(null);
  // Read once, so that later changes to the report replace neither the draft nor the base of the
  // merge.
  const [opened] = useState(() => {
    const stored = currentReport.state?.spotlightWindow?.spotlights ?? [];
    return { stored, rules: openSpotlights(stored, applicationListStore.fieldBySlug(applicationId)) };
  });
  const [rules, setRules] = useState(opened.rules);
  // An id and not the rule itself, so the picker shows the present colour of the rule after each
  // render.
  const [colorRuleId, setColorRuleId] = useState<string>();
  // Counts the rules plus the conditions of the last one: two rules, the last with three
  // conditions, give 5, and a fourth condition there gives 6. A condition added to an earlier rule
  // leaves the sum as it was, as it does not appear at the end of the list.
  const scrollToNew = useScrollToNew(scroller, rules.length + (rules.at(-1)?.filter.fields.length ?? 0));

  const fields = getSpotlightFields(applicationListStore.sortFilterAvailableFields(applicationId));
  // Works on the held rules instead of those of this render, so several changes before the next
  // render add up. The other rules keep their identity, and an id that is gone changes no rule.
  const changeRule = (id: string, change: (rule: DraftRule) => DraftRule) =>
    setRules((held) => held.map((rule) => (rule.id === id ? change(rule) : rule)));

  const addCondition = (ruleId: string) => {
    const added = createFirstCondition(fields, fieldsRegistryStore.fieldsRegistry);
    // No condition can be made when there is no suitable field; the rule then stays as it is.
    if (added) changeRule(ruleId, (rule) => changeConditions(rule, (conditions) => [...conditions, added]));
  };
  const addRule = () => {
    const condition = createFirstCondition(fields, fieldsRegistryStore.fieldsRegistry);
    // A new rule starts with one condition, and none is added if that condition cannot be made.
    if (condition) setRules((held) => [...held, addIds(spotlightDefaultItem([condition]))]);
  };

  const save = async () => {
    // Edits always create a new array, so the same reference means that nothing was touched and
    // the report needs no write.
    if (rules === opened.rules) return;
    const known = rules.map((rule) =>
      changeConditions(rule, (conditions) => keepKnownConditions(applicationId, conditions)),
    );
    const mine = closeSpotlights(known);
    // The callback gets the window as it is when the change is applied. Merging the opened rules,
    // the draft and those `spotlights` takes account of rules that were changed elsewhere while
    // the editor was open; a report without any counts as an empty list.
    await changeReport(
      changeWindow('spotlightWindow', ({ spotlights = [] }) => ({
        spotlights: mergeSpotlights(opened.stored, mine, spotlights),
        opened: false,
      })),
    );
  };

  return (
    <SettingsEditor
      title={t('spotlight.title')}
      backgroundColor={colors.filter.background}
      // Conditions would be stored with comparisons that their fields do not have.
      isLoading={isEmpty(fieldsRegistryStore.fieldsRegistry)}
      hasChanges={!isEqual(rules, opened.rules)}
      onDone={save}
      onClear={() => setRules([])}
      clearTestID="spotlight-clear-all"
    >
      <KeyboardScrollView
        ref={scroller}
        keyboardShouldPersistTaps="handled"
        onContentSizeChange={scrollToNew}
        style={styles.list}
        contentContainerStyle={styles.content}
      >
        {rules.map((rule) => (
          <SpotlightViewItem
            key={rule.id}
            rule={rule}
            fields={fields}
            onChange={(change) => changeRule(rule.id, change)}
            onRemove={() => setRules((held) => held.filter(({ id }) => id !== rule.id))}
            onAddCondition={() => addCondition(rule.id)}
            onColorPress={() => setColorRuleId(rule.id)}
          />
        ))}
      </KeyboardScrollView>
      <AddItemFooter title={t('spotlight.add-spotlight')} color={adaptiveSolutionColor} onPress={addRule} />
      <SelectColorsPicker
        isVisible={colorRuleId !== undefined}
        choice={{ value_color: rules.find(({ id }) => id === colorRuleId)?.color }}
        handleClose={() => setColorRuleId(undefined)}
        handleColorPress={(color) => {
          // Stores the colour as picked; adapting it to the light or dark theme is left to the
          // card that displays it.
          if (colorRuleId) changeRule(colorRuleId, (rule) => ({ ...rule, color }));
          setColorRuleId(undefined);
        }}
      />
    </SettingsEditor>
  );
});
