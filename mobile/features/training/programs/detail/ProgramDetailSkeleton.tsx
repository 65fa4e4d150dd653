import { View } from 'react-native';
import { Bone } from '#/components/kit/Bone';
import { Card } from '#/components/kit/Card';
import { spacing } from '#/components/type/tokens';

/** Stands for a program's text and days until they come. */
export const ProgramDetailSkeleton = () => (
  <View style={{ gap: spacing.sm }}>
    {(['100%', '96%', '88%', '72%'] as const).map((width, index) => (
      <Bone key={width} width={width} height={14} delay={index * 60} />
    ))}
    {[0, 1, 2].map((day) => (
      <Card key={day} style={{ gap: spacing.md, marginTop: spacing.sm }}>
        <Bone width="30%" height={14} delay={day * 100} />
        <Bone width="70%" height={22} delay={day * 100} />
        <Bone width="50%" height={40} delay={day * 100} />
      </Card>
    ))}
  </View>
);
