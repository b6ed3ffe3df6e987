import { getTheme } from '@kelvo/theme';
import { useIsFocused } from '@react-navigation/native';
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useFormatMessage } from '../../../Language';
import { SafeAreaViewWithInsets } from '../../../UI/layouts';
import { LoadingAnimation, OfflineWarning } from '../../../UI/overlays';
import { Toolkit, type ToolkitProps } from '../toolkit/Toolkit';
import { ProgramOptionsModal } from './ProgramOptionsModal';
import { ScrollAnimation } from './ScrollAnimation';

interface ProgramPageProps {
  title: string;
  introText: string;
  /** 0 to 1 */
  progress?: number;
  /** The background colour of the header. */
  color?: string;
  renderContent: () => ReactNode;
  isLoading: boolean;
  /** Set only when the first load failed. The page then shows an error with a retry button. */
  onRetry?: () => void;
  toolkit: ToolkitProps;
  testID: string;
}

/** The layout shared by the pages with weeks and with courses: the header, its menu, and the toolkit button on top. */
export function ProgramPage(props: ProgramPageProps) {
  const { title, color = getTheme().colors.primary, renderContent, isLoading, onRetry, toolkit, ...content } = props;
  const formatMessage = useFormatMessage();
  const [hasOptions, setOptions] = useState(false);
  const isInFront = useIsFocused(); // the page is rendered before it is opened, and a hidden animation would waste power
  const body = () => {
    if (onRetry) {
      return <OfflineWarning onRetry={onRetry} />;
    }
    return isLoading ? <View style={styles.loading}>{isInFront && <LoadingAnimation style={styles.loader} />}</View> : renderContent();
  };
  const toggleOptions = () => {
    setOptions(!hasOptions);
  };
  return (
    <View style={styles.page}>
      <SafeAreaViewWithInsets edges={['top']} style={[styles.page, { backgroundColor: color }]}>
        <ScrollAnimation
          {...content}
          title={title}
          preTitle={`${formatMessage({ id: 'ibd.disease.pre_title' })} ${title}`}
          bgColor={color}
          onMenuPress={toggleOptions}
          renderContent={body}
        />
      </SafeAreaViewWithInsets>
      <Toolkit {...toolkit} />
      <ProgramOptionsModal isVisible={hasOptions} toggleVisibility={toggleOptions} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  loading: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  loader: { width: 50, height: 50 },
});
