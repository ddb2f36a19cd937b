import { observer } from 'mobx-react-lite';
import { useEffect, useRef } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTranslation } from '@/i18n/useTranslation';
import { SolutionScreens } from '@/navigation/routes';
import { useSetParams } from '@/navigation/useSetParams';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { useStores } from '@/stores/useStores';
import { useIsViewOnly } from '@/stores/useWorkspacePermissions';
import { Touchable } from '@/ui/buttons/Touchable';
import { BackIcon, MenuIcon } from '@/ui/icons/icons';
import { StripFade } from '@/ui/navigation/StripFade';
import { useOpenSheet } from '@/ui/navigation/useOpenSheet';
import { makeStyles } from '@/ui/theme/makeStyles';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';
import { useSolutionRoute } from '../screen/useSolutionRoute';
import { AddSolutionTemplate } from '../templates/AddSolutionTemplate';
import { Applications } from './Applications';
import { useSwitchApplication } from './useSwitchApplication';

const RETURN_DELAY = 500;

const useStyles = makeStyles(({ colors }) => ({
  frame: {
    borderTopWidth: 1,
    borderTopColor: colors.dividers.bottomBarDivider,
    backgroundColor: colors.container.tab,
  },
  folded: { height: 0, borderTopWidth: 0, overflow: 'hidden' },
  row: { flexDirection: 'row', alignItems: 'center', height: 50 },
  left: { width: 48, height: 50, alignItems: 'center', justifyContent: 'center' },
  applications: { flex: 1 },
}));

/** The strip with the solution's applications. */
export const SolutionFooter = observer(function SolutionFooter() {
  const styles = useStyles();
  const { right, bottom, left } = useSafeAreaInsets();
  const isPreview = useIsViewOnly();
  const { hideApplications } = useSolutionRoute().params;
  useUnfoldWithView();

  return (
    <View
      style={[styles.frame, hideApplications && styles.folded, { paddingRight: right, paddingLeft: left }]}
    >
      <View style={[styles.row, { marginBottom: isPreview ? 0 : bottom }]}>
        <LeftButton />
        <View style={styles.applications}>
          <Applications />
          <StripFade side="left" />
          <StripFade side="right" />
        </View>
      </View>
      {isPreview ? <AddSolutionTemplate /> : null}
    </View>
  );
});

/** Opens the list of all applications; on a hidden application, returns to the visible ones. */
const LeftButton = observer(function LeftButton() {
  const { t } = useTranslation();
  const styles = useStyles();
  const { solutionApplicationListStore, solutionStore } = useStores();
  const { solutionId, currentApplication } = useCurrentSolution();
  const { solutionTextColor } = useAdaptiveSolutionColor();
  const openSheet = useOpenSheet();
  const switchApplication = useSwitchApplication();
  const first = solutionApplicationListStore.orderedAppList(solutionId)[0];
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  if (currentApplication.hidden && first) {
    const goBack = () => {
      solutionStore.setIsLoading(true);
      timer.current = setTimeout(() => void switchApplication(first.id), RETURN_DELAY);
    };
    return (
      <Touchable accessibilityLabel={t('accessibility.back')} onPress={goBack} style={styles.left}>
        <BackIcon color={solutionTextColor} />
      </Touchable>
    );
  }
  return (
    <Touchable
      testID="footer-application-menu"
      accessibilityLabel={t('solutions.edit.applications')}
      onPress={() => openSheet(SolutionScreens.applicationsList)}
      style={styles.left}
    >
      <MenuIcon fill={solutionTextColor} />
    </Touchable>
  );
});

/** Expands the strip again when the view kind changes, because a view may have collapsed it. */
function useUnfoldWithView() {
  const setParams = useSetParams('SolutionView');
  const { reportId } = useCurrentSolution();
  const view = useStores().reportStore.getReportView(reportId);
  const shownView = useRef(view);
  useEffect(() => {
    if (shownView.current === view) return;
    shownView.current = view;
    setParams({ hideApplications: false });
  }, [setParams, view]);
}
