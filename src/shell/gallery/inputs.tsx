/*
 * Shows drop-downs, calendars and text fields, each under an owner that keeps what the control
 * reports. The fields and drop-downs get the kept value back as props, so they show a change only
 * after it has gone through the owner's state. The calendar just reports its pick, which a line of
 * text then shows.
 */
import {useState} from 'react';
import {View} from 'react-native';
import {QVInput} from '#/components/input/QVInput';
import type {QVInputProps} from '#/components/input/inputProps';
import {DropDown} from '#/components/input/DropDown';
import type {CurrentSettings} from '#/components/input/dropDownTypes';
import {QvCalendar} from '#/components/input/QvCalendar';
import {QVText} from '#/components/text/QVText';
import {Button} from '#/components/touch/Button';
import {useApp} from '#/components/useApp';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';
import {Section} from './Section';

/** A field whose owner keeps what it reports, and shows it. */
function Kept({start = '', ...rest}: QVInputProps & {start?: string}) {
  // The start text only seeds the state, and a later change of that prop is not read. The caller's
  // props are spread first, so the value, onInput and style set here win over theirs.
  const {getStyle} = useApp();
  const [value, setValue] = useState(start);
  return (
    <View style={getStyle(styles.field)}>
      <QVInput {...rest} value={value} onInput={({data}) => setValue(data)} style={getStyle(styles.box)} />
      <QVText plain style={getStyle(styles.value)}>{`${rest.tooltip ?? ''} = "${value}"`}</QVText>
    </View>
  );
}

function Calendars() {
  const {getStyle} = useApp();
  // One value tells both whether the calendar is open and in which mode, so the two buttons can't
  // open two calendars.
  const [open, setOpen] = useState<'day' | 'time' | null>(null);
  // Seconds since 1970, hence the * 1000 below: 1773273600 is shown as 2026-03-12T00:00:00.000Z. A
  // pick only stores the number; the calendar goes when hideCalendar is called, and the pick
  // stays.
  const [picked, setPicked] = useState<number>();
  return (
    <Section title="Calendar">
      <Button text="Pick a day" animate={false} onPress={() => setOpen('day')} />
      <Button text="Pick a time" animate={false} onPress={() => setOpen('time')} />
      <QVText style={getStyle(styles.value)}>
        {picked ? `Picked ${new Date(picked * 1000).toISOString()}` : 'Nothing picked'}
      </QVText>
      {open ? (
        <QvCalendar
          withTime={open === 'time'}
          markedDate="2026-03-12"
          minDate={open === 'time' ? '2026-03-05' : undefined}
          onPickDate={setPicked}
          hideCalendar={() => setOpen(null)}
        />
      ) : null}
    </Section>
  );
}

const coins = [
  'Bitcoin',
  'Ethereum',
  'Tether',
  'Solana',
  'Cardano',
  'Dogecoin',
  'Polkadot',
  'Stellar',
  'Monero',
];

function DropDowns() {
  const {getStyle} = useApp();
  const [coin, setCoin] = useState(coins[0]);
  const [sort, setSort] = useState<CurrentSettings<string>>({sort_by: 'price', order: 'desc'});
  const opposite = sort.order === 'asc' ? 'desc' : 'asc';
  // The item already sorted by carries the opposite order, so that choosing it again flips the
  // direction, while the others carry the current one. From price and desc, the items are price
  // asc, volume desc and name desc: choosing price gives price asc, choosing volume gives volume
  // desc.
  const sorts = ['price', 'volume', 'name'].map(value => ({
    label: value,
    value,
    order: value === sort.sort_by ? opposite : sort.order,
  }));
  // Both lists show the current choice through placeholder, which is why it is read from state. An
  // item reported without an order falls back to desc.
  return (
    <Section title="Drop-downs">
      <DropDown
        extended
        items={coins.map(label => ({label, value: label}))}
        tooltip="Coin"
        placeholder={coin}
        onChangeItem={({data}) => setCoin(data.label)}
        containerStyle={getStyle(styles.box)}
        textContainerStyle={getStyle(styles.lowered)}
      />
      <DropDown
        ascDesc
        sortable
        items={sorts}
        placeholder={sort.sort_by}
        currentSettings={sort}
        onChangeItem={({data}) => setSort({sort_by: data.value, order: data.order ?? 'desc'})}
        onChangeOrder={() => setSort({...sort, order: opposite})}
        containerStyle={getStyle(styles.card)}
      />
    </Section>
  );
}

export function Inputs() {
  // Each field has its own state, so typing in one leaves the others alone. The last has no
  // tooltip, and the line under it begins with the equals sign.
  return (
    <>
      <DropDowns />
      <Calendars />
      <Section title="Text fields">
        <Kept tooltip="Price" masked start="1234.5" addLetter="$" placeholder="0" />
        <Kept tooltip="Current" masked start="84458.59" showCurrentValueTooltip defaultValue={84458.59} />
        <Kept tooltip="Password" secure keyboardType="default" start="secret" changeStyleOnFocus />
        <Kept tooltip="Profile" keyboardType="default" onFocusPrefix="quorvin.com/" scrollable start="anna" />
        <Kept tooltip="Wrong" keyboardType="default" start="not an address" isError />
        <Kept
          keyboardType="default"
          placeholder="Write something"
          multiline
          onFocusTooltip="Up to 200 letters"
        />
      </Section>
    </>
  );
}

const styles = styleTable({
  card: {borderWidth: 1, borderColor: 'separator'},
  lowered: {marginTop: 16},
  field: {width: '100%'},
  box: {minHeight: 56, borderWidth: 1, borderColor: 'transparent'},
  value: {fontSize: 10, lineHeight: 16, fontFamily: font(400), color: 'qvMedium'},
});
