/*
 * Keeps a picture, birthday and member type for each user; the demo user's are filled in, while
 * others start with empty texts and member type 1.
 */
import { pictureOf } from "../../pictures";
import { ofEachUser, type User } from "../../state";

/** What the user centre knows beyond the account itself. */
interface Profile {
  imageUrl: string;
  birthday: string;
  memberType: number;
}

const newcomer = (): Profile => ({
  imageUrl: "",
  birthday: "",
  memberType: 1,
});

export const profiles = ofEachUser<Profile>(
  () => ({
    imageUrl: pictureOf("goods/people/person-1.svg"),
    birthday: "1990-05-12",
    memberType: 3,
  }),
  newcomer,
);

export const pictureOfUser = (user: User): string => profiles.get(user).imageUrl;
