/*
 * Builds gallery pages out of whole modules of drawings. Each namespace import is an object from
 * export name to component, so a drawing newly exported from one of those modules appears on its
 * page without a change here.
 */
import { type ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';

import { ManSvg, WelcomeLogo, HBIcon, IBDIcon, IBSIcon, type Drawing } from '../../Images';
import * as articles from '../../Images/Articles';
import * as monitoring from '../../Images/DiseaseMonitoring';
import * as program from '../../Images/ProgramIllustrations';
import * as questionnaire from '../../Images/Questionnaire';
import * as recipe from '../../Images/Recipe';
import { Specimen } from '../Specimen';

/**
 * Returns a component, not an element. It is called once per page while the module loads, which
 * keeps each component's identity stable; calling it during a render would make a new type each
 * time and remount all the drawings.
 */
const page = (drawings: Record<string, Drawing>) =>
  function Drawings() {
    // The export name serves as both the React key and the caption, and it is unique because it is
    // an object key.
    return (
      <View style={styles.page}>
        {Object.entries(drawings).map(([name, Picture]) => (
          <Specimen key={name} name={name}>
            <View style={styles.ground}>
              <Picture style={styles.picture} />
            </View>
          </Specimen>
        ))}
      </View>
    );
  };

/**
 * The last page merges single drawings with three modules. If two of them used the same name, the
 * later spread would replace the earlier entry and only one drawing would show.
 */
export const drawingPages: Record<string, ComponentType> = {
  programDrawings: page(program),
  articleDrawings: page(articles),
  otherDrawings: page({ IBDIcon, IBSIcon, HBIcon, WelcomeLogo, ManSvg, ...questionnaire, ...monitoring, ...recipe }),
};

const styles = StyleSheet.create({
  page: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 16 },
  // Some drawings are white, because the app shows them on top of pictures. They would be invisible on a white page.
  ground: { alignSelf: 'flex-start', backgroundColor: '#F4F7F8' },
  picture: { maxWidth: '100%' },
});
