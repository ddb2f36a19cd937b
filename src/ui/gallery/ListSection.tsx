/*
 * Renders rows, footers and tooltips in fixed states: active, disabled, dangerous, with a badge,
 * with a description or marked as coming soon. No state is kept and presses have no effect, since
 * the handlers passed in do nothing. Colours are read from the current theme, which is why the
 * sample data that needs them is built inside the component.
 */
import { TooltipComponent } from '../feedback/TooltipComponent';
import { TooltipErrorInfo } from '../feedback/TooltipErrorInfo';
import { ArrowRight } from '../icons/ArrowRight';
import { DuplicateIcon, InfoCircle, RemoveIcon, SettingIcon } from '../icons/icons';
import { ActionListItem } from '../lists/ActionListItem';
import { ImageArrowCell } from '../lists/ImageArrowCell';
import { ModalActionListItem } from '../lists/ModalActionListItem';
import { ReportSettingsRender } from '../lists/ReportSettingsRender';
import { AddItemFooter } from '../sheets/AddItemFooter';
import { FooterControls } from '../sheets/FooterControls';
import { MediumFont } from '../theme/typography';
import { useTheme } from '../theme/useTheme';
import { Example, Section } from './Section';

/**
 * Shared by the rows that should look and react as pressable. Rows for disabled or coming-soon
 * states leave the handler out, so the two cases can be compared.
 */
const nothing = () => undefined;

/**
 * Props are left out on purpose in places, as the pairs show a component with and without them:
 * the first ActionListItem rows have an arrow on the right, "Duplicate" has a help text in place
 * of it, and "Delete" gets the error colour both for its icon and as its active colour.
 */
export function ListSection() {
  const { colors } = useTheme().currentTheme;
  // The main colour is used for the sort rule, the active row, the cells and both kinds of footer.
  const { primary } = colors.main;
  // Used twice, by the "Sort" row of ActionListItem and by that of ReportSettingsRender, so a
  // change here shows in both. Just the first rule has a title colour; the second shows the
  // default. The two also differ in direction, ascending and then descending.
  const sortRules = [
    { title: 'Status', isAscending: true, titleColor: primary },
    { title: 'Due date', isAscending: false },
  ];
  // The two modal rows differ in isActive, and their fixed height of 48 keeps them equal for
  // comparison. Of the three cells, "Notifications" has a badge, "Integrations" is disabled and
  // "Log out" drops the arrow and the bottom padding. The second AddItemFooter combines the
  // disabled state with a title that has a letter outside ASCII and no colour given.
  return (
    <Section title="Rows, footers and tooltips">
      <Example name="ActionListItem">
        <ActionListItem
          item={{ title: 'Settings', icon: <SettingIcon />, onPress: nothing }}
          rightComponent={<ArrowRight />}
        />
        <ActionListItem
          item={{ title: 'Sort', icon: <DuplicateIcon />, onPress: nothing, descriptionItems: sortRules }}
          rightComponent={<ArrowRight />}
        />
        <ActionListItem
          item={{
            title: 'Duplicate',
            icon: <DuplicateIcon />,
            helpText: 'With all records',
            onPress: nothing,
          }}
        />
        <ActionListItem
          isDisabled
          item={{
            title: 'Delete',
            icon: <RemoveIcon fill={colors.main.error} />,
            activeColor: colors.main.error,
          }}
        />
        <ActionListItem isDisabled comingSoon item={{ title: 'Coming soon' }} />
      </Example>
      <Example name="ReportSettingsRender">
        <ReportSettingsRender
          item={{
            name: 'Sort',
            icon: <SettingIcon />,
            selectedParam: 'Custom',
            descriptionItems: sortRules,
            onPress: nothing,
          }}
        />
        <ReportSettingsRender item={{ name: 'Filter', icon: <SettingIcon />, comingSoon: true }} />
      </Example>
      <Example name="ModalActionListItem">
        <ModalActionListItem
          isActive
          renderIcon={false}
          height={48}
          item={{ title: 'Sales', activeColor: primary, onPress: nothing }}
        />
        <ModalActionListItem renderIcon={false} height={48} item={{ title: 'Support', onPress: nothing }} />
      </Example>
      <Example name="ImageArrowCell">
        <ImageArrowCell
          name="Notifications"
          badgeValue={3}
          logoColor={primary}
          bottomPadding={8}
          onPress={nothing}
        >
          <InfoCircle fill={primary} />
        </ImageArrowCell>
        <ImageArrowCell name="Integrations" disabled bottomPadding={8}>
          <InfoCircle fill={primary} />
        </ImageArrowCell>
        <ImageArrowCell name="Log out" isDanger withArrow={false} hasPaddingBottom={false} onPress={nothing}>
          <InfoCircle fill={colors.main.error} />
        </ImageArrowCell>
      </Example>
      <Example name="AddItemFooter">
        <AddItemFooter title="Create new record" color={primary} onPress={nothing} />
        <AddItemFooter title="Feld hinzufügen" disabled />
      </Example>
      <Example name="FooterControls">
        <FooterControls
          primaryColor={primary}
          leftButton={{ label: 'Cancel', onPress: nothing }}
          rightButton={{ label: 'Apply', onPress: nothing }}
        />
      </Example>
      <Example name="TooltipComponent, TooltipErrorInfo" isRow>
        <TooltipComponent hint="The name of whoever is signed in takes the place of this value.">
          <MediumFont>Current user</MediumFont>
        </TooltipComponent>
        <TooltipErrorInfo shouldShowToolTip />
        <InfoCircle />
      </Example>
    </Section>
  );
}
