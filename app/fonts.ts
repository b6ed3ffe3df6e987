import Fraunces_400 from '@fontsource/fraunces/files/fraunces-latin-400-normal.woff2';
import Fraunces_500 from '@fontsource/fraunces/files/fraunces-latin-500-normal.woff2';
import Fraunces_700 from '@fontsource/fraunces/files/fraunces-latin-700-normal.woff2';
import Fraunces_400_extended from '@fontsource/fraunces/files/fraunces-latin-ext-400-normal.woff2';
import Fraunces_500_extended from '@fontsource/fraunces/files/fraunces-latin-ext-500-normal.woff2';
import Fraunces_700_extended from '@fontsource/fraunces/files/fraunces-latin-ext-700-normal.woff2';
import SourceCodePro_500 from '@fontsource/source-code-pro/files/source-code-pro-latin-500-normal.woff2';
import SourceCodePro_600 from '@fontsource/source-code-pro/files/source-code-pro-latin-600-normal.woff2';
import SourceCodePro_700 from '@fontsource/source-code-pro/files/source-code-pro-latin-700-normal.woff2';
import WorkSans_400 from '@fontsource/work-sans/files/work-sans-latin-400-normal.woff2';
import WorkSans_500 from '@fontsource/work-sans/files/work-sans-latin-500-normal.woff2';
import WorkSans_600 from '@fontsource/work-sans/files/work-sans-latin-600-normal.woff2';
import WorkSans_400_extended from '@fontsource/work-sans/files/work-sans-latin-ext-400-normal.woff2';
import WorkSans_500_extended from '@fontsource/work-sans/files/work-sans-latin-ext-500-normal.woff2';
import WorkSans_600_extended from '@fontsource/work-sans/files/work-sans-latin-ext-600-normal.woff2';
import { registerFonts } from '@kelvo/platform/fonts';

// The brand's serif fonts need a paid licence. Fraunces, a similar free font, is used instead.
const softRegular = { latin: Fraunces_400, extended: Fraunces_400_extended };
const softMedium = { latin: Fraunces_500, extended: Fraunces_500_extended };
const softBold = { latin: Fraunces_700, extended: Fraunces_700_extended };

/** Registers the font files under the names that the theme uses. */
export const installFonts = (): void => {
  registerFonts({
    'WorkSans-Regular': { latin: WorkSans_400, extended: WorkSans_400_extended, isSansSerif: true },
    'WorkSans-Medium': { latin: WorkSans_500, extended: WorkSans_500_extended, isSansSerif: true },
    'WorkSans-SemiBold': { latin: WorkSans_600, extended: WorkSans_600_extended, isSansSerif: true },
    'Recoleta-Bold': softBold,
    'RecoletaAlt-Bold': softBold,
    'RecoletaAlt-Medium': softMedium,
    'BlackerProDisplay-Bold': softBold,
    'BlackerProDisplay-Medium': softMedium,
    'BlackerProDisplay-Regular': softRegular,
    // These need no `extended` file: they are only used for codes, which contain no special letters.
    'SourceCodePro-Bold': { latin: SourceCodePro_700, isSansSerif: true },
    'SourceCodePro-SemiBold': { latin: SourceCodePro_600, isSansSerif: true },
    'SourceCodePro-Medium': { latin: SourceCodePro_500, isSansSerif: true },
  });
};
