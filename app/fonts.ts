import { Fraunces_400Regular } from '@expo-google-fonts/fraunces/400Regular';
import { Fraunces_500Medium } from '@expo-google-fonts/fraunces/500Medium';
import { Fraunces_700Bold } from '@expo-google-fonts/fraunces/700Bold';
import { SourceCodePro_500Medium } from '@expo-google-fonts/source-code-pro/500Medium';
import { SourceCodePro_600SemiBold } from '@expo-google-fonts/source-code-pro/600SemiBold';
import { SourceCodePro_700Bold } from '@expo-google-fonts/source-code-pro/700Bold';
import { WorkSans_400Regular } from '@expo-google-fonts/work-sans/400Regular';
import { WorkSans_500Medium } from '@expo-google-fonts/work-sans/500Medium';
import { WorkSans_600SemiBold } from '@expo-google-fonts/work-sans/600SemiBold';
import { registerFonts } from '@kelvo/platform/fonts';

/** Under the names of the theme. Texts show in the system's font until theirs has arrived. */
export const installFonts = (): void => {
  registerFonts({
    'WorkSans-Regular': WorkSans_400Regular,
    'WorkSans-Medium': WorkSans_500Medium,
    'WorkSans-SemiBold': WorkSans_600SemiBold,
    // The serifs of the brand are sold, not given: a free one with the same softness stands in for them.
    'Recoleta-Bold': Fraunces_700Bold,
    'RecoletaAlt-Bold': Fraunces_700Bold,
    'RecoletaAlt-Medium': Fraunces_500Medium,
    'BlackerProDisplay-Bold': Fraunces_700Bold,
    'BlackerProDisplay-Medium': Fraunces_500Medium,
    'BlackerProDisplay-Regular': Fraunces_400Regular,
    'SourceCodePro-Bold': SourceCodePro_700Bold,
    'SourceCodePro-SemiBold': SourceCodePro_600SemiBold,
    'SourceCodePro-Medium': SourceCodePro_500Medium,
  });
};
