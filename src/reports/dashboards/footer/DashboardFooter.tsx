import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { useStores } from '@/stores/useStores';
import { isKavroDocEmpty } from '@/ui/kavro-doc/kavroDocs';
import { ThinDivider } from '@/ui/lists/dividers';
import { CONTAINER_HORIZONTAL_PADDING } from '../dashboardSizes';
import { DashboardFooterLinks } from './DashboardFooterLinks';
import { DashboardFooterSocials } from './DashboardFooterSocials';
import { DashboardLogo } from './DashboardLogo';
import { DashboardTagLine } from './DashboardTagLine';

const styles = StyleSheet.create({
  footer: {
    width: '100%',
    marginTop: 10,
    paddingVertical: 20,
    paddingHorizontal: CONTAINER_HORIZONTAL_PADDING,
  },
  logo: { marginBottom: 10 },
  divider: { marginVertical: 20 },
});

/** The footer of a dashboard, if it has one. */
export const DashboardFooter = observer(function DashboardFooter() {
  const { dashboardFooterStore } = useStores();
  const { reportId } = useCurrentSolution();
  // This return has to stay below the hooks, because React needs them to run in the same order on
  // each render.
  if (!dashboardFooterStore.isEnabled(reportId)) return null;
  // Read once for two uses: the text itself, and the check that leaves out the divider when there
  // is no text to set apart.
  const copyRight = dashboardFooterStore.copyRight(reportId);
  return (
    <View testID="dashboard-footer" style={styles.footer}>
      <DashboardLogo handle={dashboardFooterStore.logo(reportId)?.handle} imageContainerStyle={styles.logo} />
      <DashboardTagLine tagLine={dashboardFooterStore.tagLine(reportId)} />
      <DashboardFooterLinks />
      <DashboardFooterSocials />
      {isKavroDocEmpty(copyRight) ? null : <ThinDivider style={styles.divider} />}
      <DashboardTagLine tagLine={copyRight} />
    </View>
  );
});
