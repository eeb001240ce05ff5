/*
 * Lays out the samples on the pages of the gallery: Section sets a heading above a row, and Named
 * keeps one sample and its caption together in a narrow column. Neither holds state, and both get
 * their styles through useApp.
 */
import type {ReactNode} from 'react';
import {View} from 'react-native';
import {QVText} from '#/components/text/QVText';
import {useApp} from '#/components/useApp';
import {styleTable} from '#/theme/styleTable';
import {font} from '#/theme/theme';

/** A titled row of a page, which breaks where it has to. */
export function Section({title, children}: {title: string; children: ReactNode}) {
  const {getStyle} = useApp();
  return (
    <>
      <QVText style={getStyle(styles.title)}>{title}</QVText>
      <View style={getStyle(styles.row)}>{children}</View>
    </>
  );
}

/** Something small with its name below it. */
export function Named({name, children}: {name: string; children: ReactNode}) {
  // The caption is held to one line, so a name wider than the 76 of the column is cut.
  const {getStyle} = useApp();
  return (
    <View style={getStyle(styles.named)}>
      {children}
      <QVText numberOfLines={1} style={getStyle(styles.name)}>
        {name}
      </QVText>
    </View>
  );
}

/**
 * The gap of 12 applies between wrapped lines of the row as well as between neighbours.
 */
const styles = styleTable({
  title: {fontSize: 18, lineHeight: 28, fontFamily: font(600), color: 'dark_white', marginTop: 16},
  row: {flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 12},
  named: {width: 76, alignItems: 'center', gap: 4},
  name: {fontSize: 8, lineHeight: 10, fontFamily: font(400), color: 'dark_light'},
});
