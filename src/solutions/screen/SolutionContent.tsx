import { View } from 'react-native';
import { BelowHeader } from '@/ui/navigation/BelowHeader';
import {
  FieldsAction,
  FieldTypeModalBlurred,
  ReportHeader,
  type SolutionContentProps,
  SolutionFind,
} from '@/ui/registers/solutionParts';
import { makeStyles } from '@/ui/theme/makeStyles';
import { SolutionFooter } from '../strip/SolutionFooter';
import { CustomSolutionHeader } from './CustomSolutionHeader';
import { ReportInWidget } from './ReportInWidget';
import { ReportOnScreen } from './ReportOnScreen';
import { SolutionHooksScreenContainer } from './SolutionHooksScreenContainer';
import { SolutionIdContextProvider } from './SolutionIdContextProvider';

/** A report can contain another one, but no deeper nesting. */
const DEEPEST_LEVEL = 1;

const useStyles = makeStyles(({ colors, isLightTheme }) => ({
  body: {
    flex: 1,
    backgroundColor: isLightTheme ? colors.container.gray : colors.materialColorPalette.colorBackground,
  },
}));

/** A solution with its own context: as a screen, inside a dashboard widget, or opened from one. */
export function SolutionContent(props: SolutionContentProps) {
  const styles = useStyles();
  if (props.depth > DEEPEST_LEVEL) return null;
  const isScreen = props.mode === 'screen';
  const { initialSolutionId, initialApplicationId, initialReportId } = props;
  return (
    // The key resets all state for another solution, table or widget.
    <SolutionIdContextProvider
      {...props}
      key={[initialSolutionId, initialApplicationId, initialReportId].join('/')}
    >
      {isScreen ? <CustomSolutionHeader /> : null}
      {isScreen ? <SolutionHooksScreenContainer /> : null}
      {props.children}
      <View style={styles.body}>
        <BelowHeader>
          <SolutionFind />
          {isScreen ? <ReportHeader /> : null}
          {isScreen ? <ReportOnScreen /> : <ReportInWidget />}
        </BelowHeader>
        {isScreen ? <SolutionFooter /> : null}
        {isScreen ? <FieldsAction /> : null}
        {isScreen ? <FieldTypeModalBlurred /> : null}
      </View>
    </SolutionIdContextProvider>
  );
}
