import { getTheme } from '@kelvo/theme';
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { OfflineWarning } from '../../../Articles/components';
import { useFormatMessage } from '../../../Language';
import { SafeAreaViewWithInsets } from '../../../UI/layouts';
import { Toolkit, type ToolkitProps } from '../toolkit/Toolkit';
import { ProgramOptionsModal } from './ProgramOptionsModal';
import { ScrollAnimation } from './ScrollAnimation';

interface ProgramPageProps {
  title: string;
  introText: string;
  /** 0 to 1 */
  progress?: number;
  /** Of the header. */
  color?: string;
  renderContent: () => ReactNode;
  error: unknown;
  onRetry: () => void;
  toolkit: ToolkitProps;
  testID: string;
}

/** What the weeks and the courses have in common: the header, its menu, and the tool kit over it all. */
export function ProgramPage({ title, color = getTheme().colors.primary, onRetry, toolkit, ...content }: ProgramPageProps) {
  const formatMessage = useFormatMessage();
  const [hasOptions, setOptions] = useState(false);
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
          renderError={() => <OfflineWarning onRetry={onRetry} />}
        />
      </SafeAreaViewWithInsets>
      <Toolkit {...toolkit} />
      <ProgramOptionsModal isVisible={hasOptions} toggleVisibility={toggleOptions} />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
