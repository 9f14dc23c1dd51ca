import { MARIA, type PersonSeed, RECOVERY_ANSWERS, USER_STATUS } from '../world/people.ts';

export const PEOPLE: PersonSeed[] = [
  {
    mobile: MARIA,
    name: ['Maria', 'Santos'],
    middleName: 'Reyes',
    birthdate: '1992-08-14',
    gender: 'Female',
    avatar: '/pictures/avatar-maria-santos.png',
    address: {
      line1: 'Unit 1204, Legazpi Residences',
      line2: 'Salcedo Street',
      barangay: 'San Lorenzo',
      city: 'Makati',
      province: 'Metro Manila',
      country: 'Philippines',
      postal: '1229',
    },
    places: [
      ['home', 'Unit 1204, Legazpi Residences, Salcedo Street', 14.5541, 121.0172, 'Beside the Sunday market'],
      ['office', '18F Ayala Tower One, 6767 Ayala Avenue', 14.5572, 121.0219, 'Reception is on the ground floor'],
      ['Mama', '24 Scout Tobias Street', 14.6338, 121.0339, 'Green gate, two houses from the bakery'],
      ['Gym', '3F Bonifacio High Street, 5th Avenue', 14.5508, 121.0506],
    ],
    wallet: { balance: 5_000_00, recoveryAnswers: RECOVERY_ANSWERS },
  },
  { mobile: '9170000001', name: null, places: [] },
  { mobile: '9170000002', name: ['Paolo', 'Garcia'], places: [] },
  {
    mobile: '9170000003',
    name: ['Ramon', 'Bautista'],
    status: USER_STATUS.blocked,
    places: [['home', '7 Maginhawa Street', 14.6417, 121.0605]],
  },
  {
    mobile: '9170000004',
    name: ['Liza', 'Mendoza'],
    password: null,
    places: [['home', '112 Pedro Gil Street', 14.5768, 120.9871]],
  },
  { mobile: '9170000005', name: ['Jose', 'Ramos'], places: [['home', '45 Kapitolyo Street', 14.5716, 121.0601]] },
  {
    mobile: '9170000006',
    name: ['Ana', 'Villanueva'],
    places: [['home', 'Tower 2, Eastwood Parkview, Eastwood Avenue', 14.6099, 121.0795]],
    wallet: { hasTpin: false },
  },
  {
    mobile: '9170000007',
    name: ['Rico', 'Dela Cruz'],
    places: [['home', '310 Dr. Jose Fernandez Street', 14.5801, 121.0312]],
    avatar: '/pictures/avatar-rico-dela-cruz.png',
    driver: {
      licenseNumber: 'N01-15-123456',
      referralCode: 'RICO07',
      operatorPerson: {
        firstName: 'Teresa',
        lastName: 'Lim',
        mobileNumber: '+639185550117',
        emailAddress: 'teresa.lim@example.com',
      },
    },
    wallet: {},
  },
];
