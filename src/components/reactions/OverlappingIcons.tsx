import {View} from 'react-native';
import {QvBaseImage} from '#/components/pictures/QvBaseImage';
import type {ReactionKind} from '#/types/init';

type Props = {
  /** At most three reaction codes, the most frequent first. */
  items: string[];
  allIcons: ReactionKind[];
  bigIcons?: boolean;
};

/** Where each picture stands, and how large it is; the widths are those of one, two and three. */
const places = {
  small: {starts: [0, 12, 24], sizes: [20, 18, 16], widths: [20, 31.5, 42]},
  big: {starts: [0, 16, 32], sizes: [25, 22, 20], widths: [24, 39.5, 54]},
};

/** The pictures of the most frequent reactions, each behind the one before it. */
export function OverlappingIcons({items, allIcons, bigIcons = false}: Props) {
  const {starts, sizes, widths} = places[bigIcons ? 'big' : 'small'];
  return (
    <View style={{width: widths[items.length - 1], height: 25}}>
      {items.map((item, index) => {
        const size = sizes[index];
        const icon = allIcons.find(({code}) => code === item)?.icon;
        return icon ? (
          <QvBaseImage
            // By its place, so that a row of a list draws its next pictures where it has these.
            key={starts[index]}
            source={icon}
            width={size}
            height={size}
            style={{
              position: 'absolute',
              top: (25 - size) / 2,
              start: starts[index],
              zIndex: items.length - index,
            }}
          />
        ) : null;
      })}
    </View>
  );
}
