/*
 * Draws the inputs of an alert: two options side by side, and the rows for its upper and lower
 * threshold. Neither component keeps state of its own: a press or a typed text goes to the parent
 * by callback, and the picture changes when new props come back. `ThresholdRows` always hands over
 * a whole `edited`, so the other side and the remaining settings survive a change.
 */
import {Pressable, View} from 'react-native';
import {Radio} from '#/components/controls/Radio';
import {QVInput} from '#/components/input/QVInput';
import {QVText} from '#/components/text/QVText';
import {useApp} from '#/components/useApp';
import {signOf} from '#/model/currencies';
import {useAppSelector} from '#/store/hooks/useAppSelector';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import {utils} from '#/utils';
import {referenceValue, type Edited, type Subject} from './alertEditor';

type ChoiceProps = {
  first: string;
  second: string;
  isFirst: boolean;
  /** Also called for the one that is chosen already. */
  onChoose: (isFirst: boolean) => void;
};

/** Two options side by side. */
export function Choice({first, second, isFirst, onChoose}: ChoiceProps) {
  const {getStyle} = useApp();
  // The label can be pressed like the radio itself. It is kept from screen readers and the tab
  // order, because the radio already carries the same text as its name.
  const option = (label: string, checked: boolean, choose: () => void) => (
    <View style={getStyle(styles.option)}>
      <Radio aria-label={label} checked={checked} onCheck={choose} />
      <Pressable accessible={false} tabIndex={-1} onPress={choose} style={{flexShrink: 1}}>
        <QVText style={getStyle(styles.label)}>{label}</QVText>
      </Pressable>
    </View>
  );
  return (
    <View role="radiogroup" style={getStyle(styles.choice)}>
      {option(first, isFirst, () => onChoose(true))}
      {option(second, !isFirst, () => onChoose(false))}
    </View>
  );
}

/**
 * Each pair holds a field of `edited` and the key of its caption. `as const` keeps the exact field
 * names, which lets the rows index `edited` with them.
 */
const rows = {
  levels: [
    ['above', 'globalAlerts.edit.aboveThan'],
    ['below', 'globalAlerts.edit.belowThan'],
  ],
  changes: [
    ['aboveDx', 'globalAlerts.edit.increasedBy'],
    ['belowDx', 'globalAlerts.edit.decreasedBy'],
  ],
} as const;

type RowsProps = {
  subject: Subject;
  edited: Edited;
  onChange: (edited: Edited) => void;
};

/** The upper and the lower side of the alert, each with what it is measured in. */
export function ThresholdRows({subject, edited, onChange}: RowsProps) {
  const {lang} = useApp();
  const currencies = useAppSelector(({app}) => app.init_response_data?.currencies);
  const {currency, isDx, own, unit} = edited;
  // A global subject is marked '%' or 'B' by its unit; any other takes the sign of its currency,
  // looked up with an empty code when there is none.
  const mark =
    subject.type !== 'global' ? signOf(currencies, currency ?? '') : unit === 'percent' ? '%' : 'B';
  // `own` lists the fields the user has typed in; a field outside it is drawn as a suggestion.
  // Each input adds its field again, so after two inputs 'above' stands there twice, which
  // `includes` doesn't mind. The field as key gives levels and changes separate inputs, so
  // switching between them carries no inner state over.
  return rows[isDx ? 'changes' : 'levels'].map(([field, caption]) => (
    <QVInput
      key={field}
      masked
      inFull={own.includes(field)}
      isSuggested={!own.includes(field)}
      keyboardType="numeric"
      field={field}
      value={edited[field] || ''}
      addLetter={mark}
      currency={currency ?? undefined}
      tooltip={utils.capitalize(lang(caption))}
      showCurrentValueTooltip={!isDx}
      defaultValue={referenceValue(subject, edited) ?? undefined}
      onInput={({data}) => onChange({...edited, [field]: data, own: [...own, field]})}
    />
  ));
}

/**
 * With long labels the second option wraps below the first, and `rowGap` then keeps them apart.
 */
const styles = styleTable({
  choice: {flexDirection: 'row', flexWrap: 'wrap', columnGap: 24, rowGap: 8},
  option: {flexDirection: 'row', alignItems: 'center', gap: 8},
  label: {fontSize: 14, lineHeight: 20, fontFamily: font(500), color: 'dark_white'},
});
