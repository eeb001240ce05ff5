import {Inter_100Thin} from '@expo-google-fonts/inter/100Thin';
import {Inter_400Regular} from '@expo-google-fonts/inter/400Regular';
import {Inter_500Medium} from '@expo-google-fonts/inter/500Medium';
import {Inter_600SemiBold} from '@expo-google-fonts/inter/600SemiBold';
import {Inter_600SemiBold_Italic} from '@expo-google-fonts/inter/600SemiBold_Italic';
import {Inter_700Bold} from '@expo-google-fonts/inter/700Bold';
import {Inter_900Black} from '@expo-google-fonts/inter/900Black';
import {Oswald_300Light} from '@expo-google-fonts/oswald/300Light';
import {Oswald_400Regular} from '@expo-google-fonts/oswald/400Regular';
import {Oswald_500Medium} from '@expo-google-fonts/oswald/500Medium';
import {Oswald_600SemiBold} from '@expo-google-fonts/oswald/600SemiBold';
import {Oswald_700Bold} from '@expo-google-fonts/oswald/700Bold';

/** The file of each face that the theme names. */
export const fontFiles = {
  'Inter-Thin': Inter_100Thin,
  'Inter-Regular': Inter_400Regular,
  'Inter-Medium': Inter_500Medium,
  'Inter-SemiBold': Inter_600SemiBold,
  'Inter-SemiBoldItalic': Inter_600SemiBold_Italic,
  'Inter-Bold': Inter_700Bold,
  'Inter-Black': Inter_900Black,
  'Oswald-Light': Oswald_300Light,
  'Oswald-Regular': Oswald_400Regular,
  'Oswald-Medium': Oswald_500Medium,
  'Oswald-SemiBold': Oswald_600SemiBold,
  'Oswald-Bold': Oswald_700Bold,
};
