/*
 * Lists the example friends and lets the viewer follow or unfollow them. The ids in local state
 * are the single source for both the rows and the footer label, and they are lost when the page
 * unmounts. The title says five in words, so it has to change whenever the length of FRIENDS does.
 */
import { useState } from 'react';
import { Card } from '#/components/kit/Card';
import { DemoPage } from '../../kit/DemoPage';
import { ExampleNote } from '../../kit/ExampleNote';
import { NextStep } from '../../kit/NextStep';
import { FriendRow } from './FriendRow';
import { FRIENDS } from './friends.table';

/** Friends who train here already. Following one changes this page alone. */
export function FriendsAlreadyHereDemo({ onClose }: { onClose: () => void }) {
  // Ids in the order they were followed, without duplicates, because toggle removes an id that is
  // already present.
  const [followed, setFollowed] = useState<readonly string[]>([]);
  // Builds a new array each time, so React sees a change: ['mia'] toggled with 'tom' gives ['mia',
  // 'tom'], and 'mia' again leaves ['tom'].
  const toggle = (id: string) =>
    setFollowed(followed.includes(id) ? followed.filter((other) => other !== id) : [...followed, id]);
  // Picks the footer wording: 0 offers to go on with nobody, 1 says 'their', and 2 or more say
  // 'all their'.
  const count = followed.length;
  return (
    <DemoPage
      onClose={onClose}
      title="Five friends are here"
      lead="Whose training would you like to see? They see that you follow them, and nothing of your contacts."
      footer={
        <NextStep
          label={count === 0 ? 'Nobody for now' : `See ${count === 1 ? 'their' : 'all their'} training`}
          answer="Your feed would open here. In this example, nobody was followed."
          onClose={onClose}
        />
      }
    >
      <Card padding="px-4 py-1">
        {FRIENDS.map((friend, index) => (
          <FriendRow
            key={friend.id}
            friend={friend}
            index={index}
            followed={followed.includes(friend.id)}
            isLast={index === FRIENDS.length - 1}
            onToggle={() => toggle(friend.id)}
          />
        ))}
      </Card>
      <ExampleNote>These people are examples. Your contacts were not read.</ExampleNote>
    </DemoPage>
  );
}
