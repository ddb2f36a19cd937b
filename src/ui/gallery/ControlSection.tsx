/*
 * Shows buttons, inputs and form controls in the gallery, wired to local state so that they can be
 * tried out. The states isOn, text and empty are each shared by several examples, so a change in
 * one shows in the others at once. The form controls use a form of their own instead, and its new
 * password is watched to feed the strength display. Nothing here is submitted or stored by the
 * section itself.
 */
import { useState } from 'react';
import { FormProvider, useForm, useWatch } from 'react-hook-form';
import { View } from 'react-native';
import { AddPlusButton } from '../buttons/AddPlusButton';
import { AppButton } from '../buttons/AppButton';
import { AddNew, AddNewContainer, Content } from '../buttons/floatingAddButton';
import { ChangeForm } from '../form-controls/ChangeForm';
import { FormControls } from '../form-controls/FormControls';
import { FormFieldType } from '../form-controls/FormFieldType';
import { StrengthComponent } from '../form-controls/StrengthComponent';
import { strengthTypeList } from '../form-controls/strengthTypeList';
import { Checkbox } from '../inputs/Checkbox';
import { Dropdown } from '../inputs/Dropdown';
import { EditNameTextInput } from '../inputs/EditNameTextInput';
import { FieldTitleInput } from '../inputs/FieldTitleInput';
import { NumberInput } from '../inputs/NumberInput';
import { SearchInput } from '../inputs/SearchInput';
import { StyledSegmentControl } from '../inputs/StyledSegmentControl';
import { Switch } from '../inputs/Switch';
import { TextInput } from '../inputs/TextInput';
import { CheckCircle } from '../lists/CheckCircle';
import { RoundBox } from '../lists/RoundBox';
import { SquareBox } from '../lists/SquareBox';
import { MediumFont } from '../theme/typography';
import { useTheme } from '../theme/useTheme';
import { Example, Section } from './Section';

export function ControlSection() {
  const { colors } = useTheme().currentTheme;
  const { primary } = colors.main;
  // Shared by the name inputs, the dropdown and the checkbox. Emptying it, for example with the
  // clear button or a press on the dropdown, makes FieldTitleInput show its error and ticks the
  // "Is empty" checkbox. That box is derived from the text: ticking it empties the text, and
  // pressing it again changes nothing, because the text is still empty. Typing is what unticks it.
  const [text, setText] = useState('Ada Lovelace');
  // Shared by the two inputs with a placeholder, so typing in either makes both placeholders
  // disappear. The maxLength of 30 belongs to the single-line input; the multiline one can make
  // the shared text longer.
  const [empty, setEmpty] = useState('');
  // Kept as text, not as a number, so that a half-typed value such as '1234.' is not changed
  // between two key presses.
  const [price, setPrice] = useState('1234.5');
  // NumberInput takes and returns text as well, so the counter's value is the string '3' and not
  // the number.
  const [count, setCount] = useState('3');
  // The section filters nothing with it; it only lets the input show what is typed, and the cancel
  // button empties it.
  const [query, setQuery] = useState('');
  // The buttons and boxes toggle it by negating the current value, whereas CheckCircle and Switch
  // hand over the new value themselves. The small switch shows the opposite: it gets !isOn and
  // negates what it reports, so one switch is on exactly when the other is off.
  const [isOn, setIsOn] = useState(true);
  // An index into the segment's values: 0 is 'Day' and 2 is 'Month'.
  const [segment, setSegment] = useState(0);
  // Created without default values, so a field has no value until a control supplies one, as the
  // job title does with 'Analyst'. The FormProvider below hands this form to the controls, which
  // find it through the context.
  const form = useForm();
  // The control is passed explicitly because this hook runs above the FormProvider and cannot find
  // the form through the context. The name has to be the one under which the new password is
  // registered. Watching it renders the section again with each change, and until there is a value
  // the strength is that of an empty string.
  const password: string = useWatch({ control: form.control, name: 'new_password' }) ?? '';
  // Controls without a handler are there for their looks alone, such as the disabled buttons and
  // the bare RoundBox and SquareBox. Of the two text fields in the form, 'company' is editable and
  // starts with its placeholder, while 'title' is read-only and has a default value so that there
  // is something to read. AddNew gets a box 96 units high, which gives its container an area of
  // its own within the section.
  return (
    <Section title="Controls">
      <Example name="AppButton">
        <AppButton title="Continue" onPress={() => setIsOn(!isOn)} />
        <AppButton title="Continue" disabled />
      </Example>
      <Example name="AddPlusButton" isRow>
        <AddPlusButton title="Add email" primaryColor={primary} handlePress={() => setIsOn(!isOn)} />
        <AddPlusButton title="Add a field" primaryColor={primary} hasBorder />
        <AddPlusButton title="Not now" primaryColor={primary} disabled />
      </Example>
      <Example name="RoundBox, SquareBox, CheckCircle" isRow>
        <RoundBox
          accessibilityLabel="RoundBox"
          selected={isOn}
          color={primary}
          disabled={false}
          onPress={() => setIsOn(!isOn)}
        />
        <RoundBox />
        <SquareBox
          accessibilityLabel="SquareBox"
          selected={isOn}
          color={primary}
          disabled={false}
          onPress={() => setIsOn(!isOn)}
        />
        <SquareBox />
        <CheckCircle
          accessibilityLabel="CheckCircle"
          selected={isOn}
          color={primary}
          onValueChange={setIsOn}
        />
        <CheckCircle selected={false} isDisabled />
      </Example>
      <Example name="Switch">
        <Switch label="Required" value={isOn} onChange={setIsOn} />
        <Switch label="Small and off" value={!isOn} onChange={(value) => setIsOn(!value)} isSmall />
      </Example>
      <Example name="StyledSegmentControl">
        <StyledSegmentControl
          accessibilityLabel="Period"
          values={['Day', 'Week', 'Month']}
          selectedIndex={segment}
          onChange={({ nativeEvent }) => setSegment(nativeEvent.selectedSegmentIndex)}
        />
      </Example>
      <Example name="TextInput">
        <TextInput
          accessibilityLabel="Name"
          value={text}
          onChangeText={setText}
          hasClearButton
          onClearButtonPress={() => setText('')}
        />
        <TextInput value={empty} onChangeText={setEmpty} placeholder="Placeholder" maxLength={30} />
        <TextInput
          accessibilityLabel="Wrong name"
          value={text}
          onChangeText={setText}
          isError
          errorText="Enter a valid name"
        />
        <TextInput
          accessibilityLabel="Price"
          value={price}
          onChangeText={setPrice}
          isDecimalInput
          hasBorder
          noFooter
        />
        <TextInput
          value={empty}
          onChangeText={setEmpty}
          placeholder="Several lines"
          hasBorder
          multiline
          numberOfLines={3}
        />
      </Example>
      <Example name="EditNameTextInput">
        <EditNameTextInput value={text} onChangeText={setText} maxLength={50} />
      </Example>
      <Example name="FieldTitleInput, Dropdown, Checkbox">
        <FieldTitleInput value={text} onChangeText={setText} maxLength={50} errorText={text ? '' : 'Empty'} />
        <Dropdown onPress={() => setText('')}>
          <MediumFont>{text}</MediumFont>
        </Dropdown>
        <Checkbox value={!text} onValueChange={() => setText('')} accessibilityLabel="Is empty" />
      </Example>
      <Example name="NumberInput">
        <NumberInput label="Days" value={count} onChangeText={setCount} isCounterButtons hasUnderline />
      </Example>
      <Example name="SearchInput">
        <SearchInput
          value={query}
          onInputChange={setQuery}
          placeholder="Search"
          isCancelButton
          onCancelPress={() => setQuery('')}
        />
      </Example>
      <Example name="FormControls">
        <FormProvider {...form}>
          <FormControls
            item={{
              name: 'company',
              type: FormFieldType.textfield,
              label: 'Company',
              placeholder: 'Where you work',
              isEditInformation: true,
            }}
          />
          <FormControls
            item={{
              name: 'title',
              type: FormFieldType.textfield,
              label: 'Job title',
              defaultValue: 'Analyst',
              isEditInformation: false,
            }}
          />
          <ChangeForm />
          <StrengthComponent value={password} strengthList={strengthTypeList} />
        </FormProvider>
      </Example>
      <Example name="AddNew">
        <View style={{ height: 96 }}>
          <Content>
            <AddNewContainer>
              <AddNew color={primary} accessibilityLabel="Add" onPress={() => setIsOn(!isOn)} />
            </AddNewContainer>
          </Content>
        </View>
      </Example>
    </Section>
  );
}
