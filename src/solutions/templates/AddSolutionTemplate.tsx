/*
 * Shows the footer of a template's preview and installs the template as a new solution. Installing
 * sends one request, puts the resulting solution in the list store, ends the preview and then
 * replaces the preview screen with the solution. If the answer holds no solution, the member is
 * offered another try; if the request itself fails, the error is passed on. Cancelling just goes
 * back.
 */
import { StackActions, useNavigation } from '@react-navigation/native';
import { isAxiosError } from 'axios';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { sendOnce } from '@/api/sendOnce';
import { SolutionTemplateService } from '@/api/SolutionTemplateService';
import { useTranslation } from '@/i18n/useTranslation';
import { SolutionScreens } from '@/navigation/routes';
import { watchScreen } from '@/navigation/watchScreen';
import { Alert } from '@/platform/Alert';
import { ErrorReportingService } from '@/platform/ErrorReportingService';
import { endTemplatePreview } from '@/stores/endTemplatePreview';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { useStores } from '@/stores/useStores';
import { withBusy } from '@/stores/withBusy';
import { Touchable } from '@/ui/buttons/Touchable';
import { makeStyles } from '@/ui/theme/makeStyles';
import { solutionTextColor } from '@/ui/theme/readableColor';
import { MediumFont, SmallFont } from '@/ui/theme/typography';
import { useTheme } from '@/ui/theme/useTheme';
import { useOneAtATime } from '@/utils/useOneAtATime';
import { findNewSolution } from '../findNewSolution';
import { Button } from './Button';
import { getContrastingColor } from './contrastingColors';

const useStyles = makeStyles(({ colors }) => ({
  footer: {
    paddingTop: 12,
    paddingHorizontal: 16,
    borderTopWidth: 1,
    borderTopColor: colors.dividers.bottomBarDivider,
    gap: 12,
  },
  column: { width: '100%', maxWidth: 480, alignSelf: 'center', gap: 4 },
  hint: { textAlign: 'center', fontWeight: '400', color: colors.texts.inputText },
  cancel: { alignItems: 'center', justifyContent: 'center', minHeight: 44 },
}));

/** The buttons below a template's preview: install it, or return to the library. */
export const AddSolutionTemplate = observer(function AddSolutionTemplate() {
  const { t } = useTranslation();
  const styles = useStyles();
  const insets = useSafeAreaInsets();
  const navigation = useNavigation();
  const { currentTheme } = useTheme();
  const { solutionListStore, solutionTemplateStore } = useStores();
  const { currentSolution } = useCurrentSolution();
  // One colour serves both buttons: it fills the install button, and the text of the cancel button
  // is derived from it.
  const color = getContrastingColor(currentSolution.logo_color, currentTheme.isLightTheme);

  const install = useOneAtATime(() =>
    withBusy(async () => {
      // Must come before the first await, or it would watch whatever screen is shown when the
      // request ends.
      const isStillHere = watchScreen();
      // Read at the press and kept in a constant, so the request key, the request and the error
      // report all name the same template.
      const templateId = solutionTemplateStore.solutionTemplateId;
      const installed = await sendOnce(
        `template ${templateId}`,
        {
          // The ids of the solutions held before sending. A solution whose id is in this set
          // cannot be the one just installed.
          getBefore: () => new Set(solutionListStore.solutionsById.keys()),
          send: () => SolutionTemplateService.createSolution(templateId),
          async findDone(_values, ids, alerts) {
            // During the preview the current solution is the template's, so its name is the one to
            // look for among the new solutions.
            const solution = await findNewSolution(ids, ({ name }) => name === currentSolution.name, alerts);
            // Wrapped to match the shape read from the answer below. Without a match the falsy
            // value is returned as it is, not as an object around nothing.
            return solution && { solution };
          },
        },
        {},
      ).catch((error: unknown) => {
        // Of a failed request, its client has told the member; not of an answer without a solution.
        if (isAxiosError(error)) throw error;
        // Nothing is returned here, so `installed` is undefined and the alert below follows. An
        // Axios error does not come this far, which spares the member a second message.
        void ErrorReportingService.captureException(error, { templateId });
      });
      if (!installed) {
        Alert.alert(
          t('sign-up.error.title'),
          t('sign-up.error.description'),
          [{ text: t('common.ok'), onPress: () => void install() }],
          { cancelable: true },
        );
        // Ends this run with the preview still open. OK in the alert starts a fresh one, with a
        // new set of ids.
        return;
      }
      const { solution } = installed;
      // The response does not count the members; the push message about the new solution, if it is here already, does.
      solutionListStore.upsertSolution({ ...solutionListStore.solutionsById.get(solution.id), ...solution });
      // Or the next request would still go to the template's workspace.
      await endTemplatePreview();
      // The solution is in the list and the preview has ended by now, whether or not the member
      // stayed; only the move to the new solution depends on it.
      if (!isStillHere()) return;
      // Replaces the preview instead of pushing on top of it, so going back from the solution does
      // not lead to a preview that has ended.
      navigation.dispatch(
        StackActions.replace(SolutionScreens.solutionView, { mainSolutionId: solution.id }),
      );
    }),
  );

  return (
    <View style={[styles.footer, { paddingBottom: insets.bottom + 4 }]}>
      <SmallFont style={styles.hint}>
        {t('solutions-add.template-preview-hint', { $solutionName: currentSolution.name })}
      </SmallFont>
      <View style={styles.column}>
        <Button onPress={() => void install()} bgColor={color} />
        <Touchable onPress={() => navigation.goBack()} style={styles.cancel}>
          <MediumFont style={{ color: solutionTextColor(color, currentTheme) }}>
            {t('common.cancel')}
          </MediumFont>
        </Touchable>
      </View>
    </View>
  );
});
