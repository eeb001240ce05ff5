/*
 * Draws one recorded failure as selectable text under its local time. The raw string is masked and
 * indented by recordText and cut into marked and plain parts by chunksOf. Then either all parts
 * are shown with the marked ones highlighted, or simplified keeps the marked ones and adds its
 * notes.
 */
import {memo} from 'react';
import {StyleSheet, View} from 'react-native';
import {QVText} from '#/components/text/QVText';
import {colors, font} from '#/theme/theme';
import {chunksOf, recordText, simplified} from './errorTexts';

/**
 * `data` is the record as JSON text and `time` is in seconds. All three props are primitives, so
 * the shallow comparison of memo is enough to skip parsing and matching again.
 */
type Props = {data: string; time: number; isSimple: boolean};

/** One failed answer, whole or by its main facts. */
export const RecordBox = memo(function RecordBox({data, time, isSimple}: Props) {
  const text = recordText(data);
  // A cancelled request leaves no trace at all, not even its time.
  if (text === null) return null;
  const chunks = chunksOf(text);
  return (
    <View style={styles.box}>
      <QVText selectable style={styles.time}>
        {new Date(time * 1000).toLocaleString()}
      </QVText>
      <QVText selectable plain style={styles.text}>
        {isSimple
          ? simplified(chunks).map((line, index) => (
              <QVText plain key={index} style={styles.marked}>
                {`${line}\n\n`}
              </QVText>
            ))
          : chunks.map((chunk, index) => (
              <QVText plain key={index} style={chunk.isMarked && styles.marked}>
                {chunk.text}
              </QVText>
            ))}
      </QVText>
    </View>
  );
});

const styles = StyleSheet.create({
  box: {marginBottom: 12, padding: 12, borderWidth: 1, borderColor: '#000', borderRadius: 8},
  time: {marginBottom: 8, fontSize: 16, lineHeight: 22, fontFamily: font(600), color: '#000'},
  text: {fontSize: 12, lineHeight: 18, fontFamily: font(400), color: '#000'},
  marked: {
    fontFamily: font(700),
    color: colors({color: 'qvRed', isDark: false}),
    backgroundColor: 'yellow',
  },
});
