/*
 * Two independent labels for developers, laid over the app at fixed places: a counter of received
 * data at the upper right and a version strip at the left. Neither takes touches, so what lies
 * beneath stays usable.
 */
import {View} from 'react-native';
import {QVText} from '#/components/text/QVText';
import {useApp} from '#/components/useApp';
import {deviceFacts} from '#/platform/device/deviceFacts';
import {useAppSelector} from '#/store/hooks/useAppSelector';
import {styleTable} from '#/theme/styleTable';
import {utils} from '#/utils';

const MEGABYTE = 1048576;

/** How much the servers have sent since the developer switched the count on. */
export function BytesTag() {
  const {getStyle} = useApp();
  // The value is either true or a count. True stands for zero here and has to be tested first,
  // since Number(true) would give 1. A count of 524288 shows as 0.50000000.
  const received = useAppSelector(({app}) => app.bytes_received);
  const megabytes = (received === true ? 0 : Number(received)) / MEGABYTE;
  return (
    <View style={[getStyle(styles.bytes), {top: utils.getStatusBarHeight() + 4}]}>
      <QVText style={getStyle(styles.bytesText)}>{`${megabytes.toFixed(8)} Мб`}</QVText>
    </View>
  );
}

/** Which build is being looked at, along the left edge. */
export function VersionTag() {
  const {getStyle} = useApp();
  return (
    <View style={getStyle(styles.strip)}>
      <QVText numberOfLines={1} style={getStyle(styles.version)}>
        {`v ${utils.getVersion()} build ${deviceFacts.buildNumber() ?? '–'}`}
      </QVText>
    </View>
  );
}

/**
 * The version is laid out 200 wide and centred in a strip of 8, so it juts out 96 on each side.
 * The transform then turns it about its centre without changing the layout, and its line height of
 * 8 exactly fills the strip.
 */
const styles = styleTable({
  bytes: {
    position: 'absolute',
    right: 0,
    zIndex: 1000,
    paddingHorizontal: 4,
    backgroundColor: 'qvYellow',
    pointerEvents: 'none',
  },
  bytesText: {fontSize: 10, lineHeight: 14, maxFontSize: 10, color: 'qvDark'},
  strip: {
    position: 'absolute',
    left: 0,
    top: 0,
    bottom: 0,
    width: 8,
    zIndex: 1000,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
  version: {
    width: 200,
    // A single line would otherwise be cut to the strip.
    maxWidth: 200,
    fontSize: 6,
    lineHeight: 8,
    maxFontSize: 6,
    color: 'dark_light',
    textAlign: 'center',
    transform: [{rotate: '270deg'}],
  },
});
